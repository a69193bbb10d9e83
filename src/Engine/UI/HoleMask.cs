using Microsoft.Xna.Framework;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.UI;

/// <summary>
/// Darkens everything but a round hole with a soft edge. A new hole closes onto its target, to lead the eye there, and
/// stays on it while it moves.
/// </summary>
public sealed class HoleMask : Graphic, IPointerPressHandler, IUpdate
{
    private const int Corners = 48;
    private const float OpeningFactor = 1.5f;

    private Vector2 _centre;
    private float _radius;
    private float _shownRadius;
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

    /// <summary>0 when there is no hole.</summary>
    public float HoleRadius => _radius;

    /// <summary>Opens a hole at a point in the mask's own units.</summary>
    public void OpenHole(Vector2 centre, float radius)
    {
        Target = null;
        _centre = centre;
        _radius = radius;
        _shownRadius = radius * (Settles > 0 ? OpeningFactor : 1);
        _speed = 0;
        MarkChanged();
    }

    /// <summary>Opens a hole around an object.</summary>
    /// <param name="target">The object.</param>
    /// <param name="radius">Half of the object's longer side when left out.</param>
    public void OpenHole(SceneObject target, float? radius = null)
    {
        var size = target.Transform.Size;
        OpenHole(MiddleOf(target), radius ?? (MathF.Max(size.X, size.Y) / 2));
        Target = target;
    }

    public void CloseHole() => OpenHole(_centre, 0);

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
        if (Target is { IsDestroyed: false } target && MiddleOf(target) is var middle && middle != _centre)
        {
            _centre = middle;
            MarkChanged();
        }

        if (_shownRadius == _radius)
            return;
        var next = Easing.Follow(_shownRadius, _radius, ref _speed, Settles, Stage.Time.RealDelta);
        _shownRadius = MathF.Abs(next - _radius) < 0.3f ? _radius : next;
        MarkChanged();
    }

    protected internal override bool Catches(Vector2 world) =>
        base.Catches(world) && !(PassesThrough && IsInHole(Transform.ToLocal(world)));

    protected override void BuildMesh(QuadMesh mesh)
    {
        var white = Stage.Assets.White;
        var texel = white.Texels.Centre;
        var reach = Transform.Size.Length() * 1.1f;
        var soft = _shownRadius > 0 ? SoftEdge : 0;
        for (var i = 0; i < Corners; i++)
        {
            var from = Direction(i);
            var to = Direction(i + 1);
            AddBand(mesh.Add(white.Page), texel, from, to, _shownRadius, _shownRadius + soft, innerAlpha: 0);
            AddBand(mesh.Add(white.Page), texel, from, to, _shownRadius + soft, reach, innerAlpha: 255);
        }
    }

    private Vector2 MiddleOf(SceneObject target) =>
        Transform.ToLocal(target.Transform.Middle);

    private static Vector2 Direction(int corner)
    {
        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
        return new Vector2(cos, sin);
    }

    private void AddBand(Span<MeshVertex> quad, Vector2 texel, Vector2 from, Vector2 to, float inner, float outer, int innerAlpha)
    {
        var clear = new Color(Color.White, innerAlpha);
        quad[0] = new MeshVertex(_centre + (from * inner), texel, clear);
        quad[1] = new MeshVertex(_centre + (from * outer), texel, Color.White);
        quad[2] = new MeshVertex(_centre + (to * inner), texel, clear);
        quad[3] = new MeshVertex(_centre + (to * outer), texel, Color.White);
    }

    private bool IsInHole(Vector2 point) => _radius > 0 && Vector2.Distance(point, _centre) <= _radius;
}
