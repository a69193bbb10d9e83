using Microsoft.Xna.Framework;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.UI;

/// <summary>
/// Darkens everything but a hole with a soft edge: a round one, or one of the size of what it shows. A new hole closes onto
/// its target, to lead the eye there, and stays on it while it moves.
/// </summary>
public sealed class HoleMask : Graphic, IPointerPressHandler, IUpdate
{
    private const int Corners = 48;
    private const float OpeningFactor = 1.5f;

    /// <summary>How round the corners are of a hole in the shape of its target.</summary>
    private const float Corner = 40;

    private Vector2 _centre;

    /// <summary>Half of the hole's width and height.</summary>
    private Vector2 _reach;
    private float _corner;
    private bool _fitsTarget;

    /// <summary>How much larger than it will be the hole is drawn.</summary>
    private float _opening = 1;
    private float _speed;

    public HoleMask() => Touch = true;

    /// <summary>Tells of presses that the mask caught: whether in the hole, and where in the mask's own units.</summary>
    public event Action<bool, Vector2>? Pressed;

    /// <summary>Touches in the hole reach what lies below.</summary>
    [Authored]
    public bool PassesThrough { get; set; } = true;

    [Authored]
    public float SoftEdge { get; set; } = 12;

    /// <summary>Seconds until a new hole has closed onto its target.</summary>
    [Authored]
    public float Settles { get; set; } = 0.2f;

    /// <summary>What the hole stays on, if it was opened around an object.</summary>
    public SceneObject? Target { get; private set; }

    public Vector2 HoleCentre => _centre;

    /// <summary>Half of the longer side; 0 when there is no hole.</summary>
    public float HoleRadius => MathF.Max(_reach.X, _reach.Y);

    /// <summary>The hole's width and height.</summary>
    public Vector2 HoleSize => _reach * 2;

    /// <summary>Opens a round hole at a point in the mask's own units.</summary>
    public void OpenHole(Vector2 centre, float radius)
    {
        (Target, _fitsTarget) = (null, false);
        (_centre, _reach, _corner) = (centre, new Vector2(radius), radius);
        (_opening, _speed) = (Settles > 0 ? OpeningFactor : 1, 0);
        MarkChanged();
    }

    /// <summary>Opens a hole around an object.</summary>
    /// <param name="target">The object.</param>
    /// <param name="radius">Left out, the hole has the size of the object.</param>
    public void OpenHole(SceneObject target, float? radius = null)
    {
        OpenHole(MiddleOf(target), radius ?? 0);
        (Target, _fitsTarget) = (target, radius is null);
        FitTarget();
    }

    public void CloseHole() => OpenHole(_centre, 0);

    /// <summary>
    /// Whether a point of the world lies on what the hole stays on, or on a part of it that takes touches and stands out of the
    /// hole.
    /// </summary>
    public bool IsOnTarget(Vector2 place)
    {
        if (Target is not { IsDestroyed: false } target)
            return false;
        var parts = new List<Graphic>();
        target.CollectInTree(parts, includeHidden: false);
        return target.Transform.Contains(place) || parts.Exists(part => part.Touch && part.Catches(place));
    }

    /// <summary>
    /// What the hole shows, in the mask's own units: the hole itself, and the parts of its target that take touches and stand out
    /// of it.
    /// </summary>
    public Rect FindSubject()
    {
        var subject = new Rect(_centre - _reach, _centre + _reach);
        if (Target is not { IsDestroyed: false } target)
            return subject;
        var parts = new List<Graphic>();
        target.CollectInTree(parts, includeHidden: false);
        foreach (var part in parts)
        {
            if (part.Touch && Rect.Around(part.Transform) is var place)
                subject = subject.With(Transform.ToLocal(place.Min)).With(Transform.ToLocal(place.Max));
        }

        return subject;
    }

    public void OnPointerDown()
    {
        var point = Transform.ToLocal(Stage.UiCamera.ToWorld(Stage.Pointer.Place));
        Pressed?.Invoke(IsInHole(point), point);
    }

    public void OnPointerUp()
    {
    }

    public void Update()
    {
        if (Target is { IsDestroyed: false })
            FitTarget();
        if (_opening == 1)
            return;
        var next = Easing.Follow(_opening, 1, ref _speed, Settles, Stage.Time.RealDelta);
        _opening = MathF.Abs(next - 1) < 0.003f ? 1 : next;
        MarkChanged();
    }

    protected internal override bool Catches(Vector2 world) =>
        base.Catches(world) && !(PassesThrough && IsInHole(Transform.ToLocal(world)));

    protected internal override bool Covers(Vector2 world) => base.Covers(world) && !IsInHole(Transform.ToLocal(world));

    protected override void BuildMesh(QuadMesh mesh)
    {
        var white = Stage.Assets.White;
        var texel = white.Texels.Centre;
        var reach = Transform.Size.Length() * 1.1f;
        var soft = HoleRadius > 0 ? SoftEdge : 0;
        for (var i = 0; i < Corners; i++)
        {
            var from = Direction(i);
            var to = Direction(i + 1);
            AddBand(mesh.Add(white.Page), texel, from, to, 0, soft, innerAlpha: 0);
            AddBand(mesh.Add(white.Page), texel, from, to, soft, reach, innerAlpha: 255);
        }
    }

    private void FitTarget()
    {
        var target = Target!.Transform;
        var centre = Transform.ToLocal(target.Middle);
        var reach = _reach;
        if (_fitsTarget)
            reach = Vector2.Abs(Transform.ToLocal(target.ToWorld(target.Corner + target.Size)) - centre);
        if (centre == _centre && reach == _reach)
            return;
        (_centre, _reach) = (centre, reach);
        if (_fitsTarget)
            _corner = MathF.Min(Corner, MathF.Min(reach.X, reach.Y));
        MarkChanged();
    }

    private Vector2 MiddleOf(SceneObject target) =>
        Transform.ToLocal(target.Transform.Middle);

    /// <summary>None points straight along an axis: there, one corner ends and the next one begins.</summary>
    private static Vector2 Direction(int corner)
    {
        var (sin, cos) = MathF.SinCos((corner + 0.5f) * MathF.Tau / Corners);
        return new Vector2(cos, sin);
    }

    private void AddBand(Span<MeshVertex> quad, Vector2 texel, Vector2 from, Vector2 to, float inner, float outer, int innerAlpha)
    {
        var clear = new Color(Color.White, innerAlpha);
        quad[0] = new MeshVertex(EdgeAt(from) + (from * inner), texel, clear);
        quad[1] = new MeshVertex(EdgeAt(from) + (from * outer), texel, Color.White);
        quad[2] = new MeshVertex(EdgeAt(to) + (to * inner), texel, clear);
        quad[3] = new MeshVertex(EdgeAt(to) + (to * outer), texel, Color.White);
    }

    /// <summary>The point of the drawn edge that looks in a direction.</summary>
    private Vector2 EdgeAt(Vector2 direction)
    {
        var toCorner = (_reach - new Vector2(_corner)) * new Vector2(MathF.Sign(direction.X), MathF.Sign(direction.Y));
        return _centre + ((toCorner + (direction * _corner)) * _opening);
    }

    private bool IsInHole(Vector2 point)
    {
        var beyondCorner = Vector2.Max(Vector2.Abs(point - _centre) - _reach + new Vector2(_corner), Vector2.Zero);
        return HoleRadius > 0 && beyondCorner.Length() <= _corner;
    }
}
