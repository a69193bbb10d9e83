using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Guides;

/// <summary>How an overlay shows the place that it means, besides the hand.</summary>
public sealed record GuideLook
{
    /// <summary>The hand comes from the lower left, for what lies at the right edge.</summary>
    public bool ArrowPointFromLeft2Right { get; init; }

    /// <summary>The hand taps twice, quickly.</summary>
    public bool TapsTwice { get; init; }

    /// <summary>The part of the place on which the finger taps; null for its middle.</summary>
    public SceneObject? Button { get; init; }

    /// <summary>A ring lies around the place.</summary>
    public bool HasCircle { get; init; }

    /// <summary>Nothing is darkened; taps beside the place are caught all the same.</summary>
    public bool IsTransparent { get; init; }

    /// <summary>What its words speak of besides the place, in the world: they stand over neither.</summary>
    public Rect Surroundings { get; init; } = Rect.Nothing;

    /// <summary>Any tap counts as one on the place.</summary>
    public bool CanTouchAnywhere { get; init; }
}
