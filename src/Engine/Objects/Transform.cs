using System.Numerics;

namespace Quillo.Engine.Objects;

/// <summary>
/// Where an object is, y upwards. Every object has a rectangle: it hangs on its parent's rectangle by two
/// anchors (0 left or bottom, 1 right or top) and turns and scales around its pivot. An object without a size
/// is a plain point.
/// </summary>
public sealed class Transform
{
    internal static readonly Vector2 Centre = new(0.5f, 0.5f);

    private const float SizeOfSpeck = 0.01f;

    private readonly SceneObject _object;
    private Vector2 _anchorMin = Centre;
    private Vector2 _anchorMax = Centre;
    private Vector2 _pivot = Centre;
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta;
    private bool _hasOwnWidth;
    private bool _hasOwnHeight;
    private Vector2 _scale = Vector2.One;
    private float _squeeze = 1;
    private float _rotation;
    private bool _flipped;
    private Vector2 _clipOffset;
    private Vector2 _clipScale = Vector2.One;
    private float _clipTurn;
    private float _clipAlpha = 1;
    private Vector2 _size;
    private Vector2 _localPosition;
    private Matrix3x2 _world;
    private float _worldAlpha = 1;
    private bool _isStale = true;
    private bool _colorsAreStale = true;

    internal Transform(SceneObject sceneObject) => _object = sceneObject;

    public SceneObject Object => _object;

    private Transform? Parent => _object.Parent?.Transform;

    /// <summary>The lower left anchor in the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    /// <summary>The upper right anchor; apart from the lower left one, the object stretches with its parent.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle that is put in place: 0 left or bottom, 1 right or top.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    /// <summary>The size beyond the anchors: the whole size where they are together.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            if (value.X != _sizeDelta.X)
                _hasOwnWidth = value.X != 0;
            if (value.Y != _sizeDelta.Y)
                _hasOwnHeight = value.Y != 0;
            Resize(value);
        }
    }

    public Vector2 Scale
    {
        get => _scale;
        set => Set(ref _scale, value);
    }

    /// <summary>
    /// A passing factor on the scale about the middle of the rectangle, such as that of a pressed button. Whatever
    /// else scales the object does not notice it.
    /// </summary>
    public float Squeeze
    {
        get => _squeeze;
        set => Set(ref _squeeze, value);
    }

    /// <summary>Degrees, against the clock.</summary>
    public float Rotation
    {
        get => _rotation;
        set => Set(ref _rotation, value);
    }

    /// <summary>A half turn about the vertical axis: the object and all below it are mirrored.</summary>
    public bool Flipped
    {
        get => _flipped;
        set => Set(ref _flipped, value);
    }

    /// <summary>
    /// What clips add to the place that the game gave the object. Being apart from it, a clip never fights with a
    /// layout or a tween, and leaves no trace.
    /// </summary>
    internal Vector2 ClipOffset
    {
        get => _clipOffset;
        set => Set(ref _clipOffset, value);
    }

    internal Vector2 ClipScale
    {
        get => _clipScale;
        set
        {
            var wasSpeck = IsSpeck;
            Set(ref _clipScale, value);
            if (IsSpeck != wasSpeck)
                InvalidateColors();
        }
    }

    internal float ClipTurn
    {
        get => _clipTurn;
        set => Set(ref _clipTurn, value);
    }

    internal float ClipAlpha
    {
        get => _clipAlpha;
        set
        {
            if (_clipAlpha == value)
                return;
            _clipAlpha = value;
            InvalidateColors();
        }
    }

    /// <summary>What waits in a clip for its turn is so small that only a dark speck of it would show.</summary>
    private bool IsSpeck => Math.Max(Math.Abs(_clipScale.X), Math.Abs(_clipScale.Y)) <= SizeOfSpeck;

    /// <summary>The size of the rectangle. Setting it keeps the anchors and grows around the pivot.</summary>
    public Vector2 Size
    {
        get
        {
            Refresh();
            return _size;
        }
        set => SizeDelta = WithoutAnchors(value);
    }

    /// <summary>From the parent's pivot to this one.</summary>
    public Vector2 LocalPosition
    {
        get
        {
            Refresh();
            return _localPosition;
        }
        set => AnchoredPosition += value - LocalPosition;
    }

    /// <summary>The place in world units: the screen is 10 high, its middle is 0, 0.</summary>
    public Vector2 Position
    {
        get => World.Translation;
        set => LocalPosition = (Parent is { } parent ? parent.ToLocal(value) : value) - _clipOffset;
    }

    /// <summary>The size factor with which the object is seen, with those of all its parents.</summary>
    public Vector2 WorldScale => new(World.ScaleX(), World.ScaleY());

    /// <summary>From this object's units to world units.</summary>
    public ref readonly Matrix3x2 World
    {
        get
        {
            Refresh();
            return ref _world;
        }
    }

    internal Matrix3x2 WorldWithoutClips =>
        Matrix(LocalPosition, _scale, _rotation) * (Parent?.World ?? Matrix3x2.Identity);

    /// <summary>The lower left corner of the rectangle in the object's own units.</summary>
    public Vector2 Corner => -_pivot * Size;

    /// <summary>The middle of the rectangle in world units.</summary>
    public Vector2 Middle => ToWorld(Corner + (Size / 2));

    /// <summary>How visible the object is with all its parents.</summary>
    public float WorldAlpha
    {
        get
        {
            if (_colorsAreStale)
            {
                _worldAlpha = IsSpeck ? 0 : _object.Alpha * _clipAlpha * (Parent?.WorldAlpha ?? 1);
                _colorsAreStale = false;
            }

            return _worldAlpha;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>Whether a world point lies in the rectangle. What is squeezed to nothing holds no point.</summary>
    public bool Contains(Vector2 world)
    {
        if (!Matrix3x2.Invert(World, out var inverse))
            return false;
        var point = Vector2.Transform(world, inverse) - Corner;
        var size = Size;
        return point.X >= 0 && point.Y >= 0 && point.X <= size.X && point.Y <= size.Y;
    }

    /// <summary>Sets both anchors and the pivot to one point, so that the object sits there by its same point.</summary>
    public void AnchorTo(Vector2 point)
    {
        AnchorMin = point;
        AnchorMax = point;
        Pivot = point;
    }

    /// <summary>Fills the parent, less a margin.</summary>
    public void Stretch(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        AnchoredPosition = Vector2.Zero;
        SizeDelta = new Vector2(-2 * margin);
    }

    /// <summary>Takes over the place, size and turn of another object.</summary>
    public void CopyFrom(Transform other)
    {
        AnchorMin = other._anchorMin;
        AnchorMax = other._anchorMax;
        Pivot = other._pivot;
        AnchoredPosition = other._anchoredPosition;
        SizeDelta = other._sizeDelta;
        Scale = other._scale;
        Rotation = other._rotation;
        Flipped = other._flipped;
        _hasOwnWidth = other._hasOwnWidth;
        _hasOwnHeight = other._hasOwnHeight;
    }

    /// <summary>
    /// Whether somebody chose the size on an axis, 0 across and 1 up. If not, it follows the object's content.
    /// </summary>
    internal bool HasOwnSize(int axis) =>
        _anchorMin[axis] != _anchorMax[axis] || (axis == 0 ? _hasOwnWidth : _hasOwnHeight);

    /// <summary>Sets the size that suits the object's content or layout, until somebody chooses one.</summary>
    internal void SuggestSize(Vector2 size) => Resize(WithoutAnchors(size));

    internal void Invalidate()
    {
        if (_isStale)
            return;
        _isStale = true;
        if (_object.LayoutGroup is not null)
            _object.Stage.Layout.Watch(this);
        _object.Graphic?.MarkMoved();
        foreach (var child in _object.ChildList)
            child.Transform.Invalidate();
    }

    internal void InvalidateColors()
    {
        _colorsAreStale = true;
        _object.Graphic?.MarkRecolored();
        foreach (var child in _object.ChildList)
            child.Transform.InvalidateColors();
    }

    /// <summary>Finds out place and size, and tells the picture of a new size.</summary>
    internal void Settle() => Refresh();

    /// <summary>Asks the layouts on this object, and those that depend on its size, to place their children again.</summary>
    internal void RequestLayout() => _object.Stage.Layout.Request(_object);

    /// <summary>Chooses place, size and turn so that the object is seen as a matrix says, but for what clips add.</summary>
    internal void MoveTo(in Matrix3x2 world)
    {
        if (!Matrix3x2.Invert(Parent?.World ?? Matrix3x2.Identity, out var toParent))
            return;
        var local = world * toParent;
        var isMirrored = local.GetDeterminant() < 0;
        Scale = new Vector2(isMirrored == _flipped ? local.ScaleX() : -local.ScaleX(), local.ScaleY());
        if (local.ScaleY() > 0)
            Rotation = local.Degrees();
        LocalPosition = local.Translation;
    }

    private Vector2 WithoutAnchors(Vector2 size) =>
        size - ((Parent?.Size ?? Vector2.Zero) * (_anchorMax - _anchorMin));

    private void Resize(Vector2 delta)
    {
        if (_sizeDelta == delta)
            return;
        Set(ref _sizeDelta, delta);
        RequestLayout();
    }

    private void Set<T>(ref T field, T value)
        where T : struct, IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        Invalidate();
    }

    private void Refresh()
    {
        if (!_isStale)
            return;

        var parent = Parent;
        var parentSize = Vector2.Zero;
        var parentCorner = Vector2.Zero;
        if (parent is not null)
        {
            parent.Refresh();
            parentSize = parent._size;
            parentCorner = -parent._pivot * parentSize;
        }

        var oldSize = _size;
        _size = (parentSize * (_anchorMax - _anchorMin)) + _sizeDelta;
        var anchor = parentCorner + (parentSize * (_anchorMin + ((_anchorMax - _anchorMin) * _pivot)));
        _localPosition = anchor + _anchoredPosition;
        _world = LocalMatrix();
        if (parent is not null)
            _world *= parent._world;
        _isStale = false;

        if (oldSize == _size)
            return;
        _object.Graphic?.MarkResized();
        RequestLayout();
    }

    private Matrix3x2 LocalMatrix()
    {
        var matrix = Matrix(_localPosition + _clipOffset, _scale * _clipScale, _rotation + _clipTurn);
        return _squeeze == 1 ? matrix : Matrix3x2.CreateScale(_squeeze, (Centre - _pivot) * _size) * matrix;
    }

    private Matrix3x2 Matrix(Vector2 place, Vector2 scale, float degrees)
    {
        if (_flipped)
            scale.X = -scale.X;
        if (degrees == 0)
            return new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y);

        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new Matrix3x2(
            scale.X * cos,
            scale.X * sin,
            -scale.Y * sin,
            scale.Y * cos,
            place.X,
            place.Y);
    }
}
