using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>Cuts off what lies below its object in the tree and outside its rectangle. The rectangle must stand upright.</summary>
public sealed class ClipArea : Behaviour
{
    internal Rect WorldRect
    {
        get
        {
            var corner = Transform.Corner;
            var a = Transform.ToWorld(corner);
            return Rect.Nothing.With(a).With(Transform.ToWorld(corner + Transform.Size));
        }
    }

    protected override void OnEnabled() => Stage.Drawing.InvalidateOrder();

    protected override void OnDisabled() => Stage.Drawing.InvalidateOrder();
}
