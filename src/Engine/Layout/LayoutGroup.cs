using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Layout;

/// <summary>
/// Places the shown children of its object. Children keep the size that somebody gave them; one without a size is
/// as large as its content. The group's own object follows the same rule: without a size, it fits what it holds.
/// </summary>
public abstract class LayoutGroup : Behaviour, ILayoutGroup
{
    private readonly List<SceneObject> _shown = [];
    private readonly List<float> _wanted = [];
    private Borders _padding;
    private Alignment _align;

    [Authored]
    public Borders Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    /// <summary>Where the children go when there is more room than they need.</summary>
    [Authored]
    public Alignment Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    public Vector2 PreferredSize
    {
        get
        {
            CollectShown();
            var size = Vector2.Zero;
            for (var axis = 0; axis < 2; axis++)
            {
                Measure(axis);
                size[axis] = ContentSize(axis) + PaddingOn(axis);
            }

            return size;
        }
    }

    /// <summary>The children that take part: shown, alive and not told to stay out.</summary>
    protected IReadOnlyList<SceneObject> Shown => _shown;

    /// <summary>How large each of them would like to be on the axis that is being arranged.</summary>
    protected IReadOnlyList<float> Wanted => _wanted;

    protected Vector2 InnerSize => Vector2.Max(Vector2.Zero, Transform.Size - new Vector2(PaddingOn(0), PaddingOn(1)));

    public void Arrange()
    {
        if (!IsRunning)
            return;
        CollectShown();

        // Widths come first, since the height of a text follows from its width.
        for (var axis = 0; axis < 2; axis++)
        {
            Measure(axis);
            if (FitsContent(axis))
                Resize(Object, axis, ContentSize(axis) + PaddingOn(axis));
            ResizeChildren(axis);
        }

        PlaceChildren();
    }

    /// <summary>What the children need on an axis, 0 across and 1 up.</summary>
    protected abstract float ContentSize(int axis);

    protected abstract void ResizeChildren(int axis);

    protected abstract void PlaceChildren();

    protected override void OnEnabled() => Transform.RequestLayout();

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Transform.RequestLayout();
    }

    /// <summary>Nobody else decides the size of this object.</summary>
    protected bool FitsContent(int axis) =>
        !Transform.HasOwnSize(axis)
        && !(Object.Parent?.Get<LayoutGroup>() is { IsRunning: true } && TakesPart(Object));

    /// <summary>Puts a child's lower left corner at a point that counts from the inner lower left corner.</summary>
    protected void Place(SceneObject child, Vector2 corner)
    {
        var transform = child.Transform;
        var origin = Transform.Corner + new Vector2(_padding.Left, _padding.Bottom);
        transform.LocalPosition = origin + corner + (transform.Pivot * transform.Size);
    }

    protected static void Resize(SceneObject child, int axis, float length)
    {
        var size = child.Transform.Size;
        if (size[axis] == length)
            return;
        size[axis] = length;
        child.Transform.SuggestSize(size);
    }

    private static bool TakesPart(SceneObject child) =>
        child is { ActiveSelf: true, IsDying: false } && child.Get<LayoutElement>() is not { Ignored: true };

    private static float WantedBy(SceneObject child, int axis)
    {
        if (child.Get<LayoutElement>() is { } element && element.Preferred[axis] > 0)
            return element.Preferred[axis];
        return !child.Transform.HasOwnSize(axis) && child.Get<ILayoutItem>() is { } item
            ? item.PreferredSize[axis]
            : child.Transform.Size[axis];
    }

    private void CollectShown()
    {
        _shown.Clear();
        foreach (var child in Object.ChildList)
        {
            if (TakesPart(child))
                _shown.Add(child);
        }
    }

    private void Measure(int axis)
    {
        _wanted.Clear();
        foreach (var child in _shown)
            _wanted.Add(WantedBy(child, axis));
    }

    private float PaddingOn(int axis) => axis == 0 ? _padding.Left + _padding.Right : _padding.Top + _padding.Bottom;
}
