using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>A box around all points, with a margin.</summary>
public sealed class BoundingBox
{
    /// <summary>Half the size of the smallest box.</summary>
    public const float defaultBB = 2;

    /// <summary>The margin on each side, as a part of the size.</summary>
    public const float defaultPadding = 0.07f;

    public AbstractVector? topRightBack { get; set; }

    public AbstractVector? bottomLeftFront { get; set; }
}
