namespace Quillo.Game.Home.Guides;

/// <summary>How an overlay shows the place that it means, besides the hand.</summary>
public sealed record GuideLook
{
    /// <summary>The hand comes from the lower left, for what lies at the right edge.</summary>
    public bool ArrowPointFromLeft2Right { get; init; }

    /// <summary>The hand taps twice, quickly.</summary>
    public bool TapsTwice { get; init; }

    /// <summary>A ring lies around the place.</summary>
    public bool HasCircle { get; init; }

    /// <summary>Nothing is darkened; taps beside the place are caught all the same.</summary>
    public bool IsTransparent { get; init; }

    /// <summary>Any tap counts as one on the place.</summary>
    public bool CanTouchAnywhere { get; init; }
}
