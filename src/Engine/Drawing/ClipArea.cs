using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>Cuts off what lies below its object in the tree and outside its rectangle. The rectangle must stand upright.</summary>
public class ClipArea : Behaviour
{
    /// <summary>The area around this one, which cuts too.</summary>
    internal ClipArea? Outer { get; set; }

    internal Rect WorldRect
    {
        get
        {
            var own = Rect.Around(Transform);
            return Outer is null ? own : own.Within(Outer.WorldRect);
        }
    }

    /// <summary>Whether what lies below its object in the tree may take a touch at a point of the world.</summary>
    internal virtual bool LetsTouch(Vector2 world) => WorldRect.Contains(world);

    protected override void OnEnabled() => Stage.Drawing.InvalidateOrder();

    protected override void OnDisabled() => Stage.Drawing.InvalidateOrder();
}
