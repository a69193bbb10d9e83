using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>The node that is nearest to a place; empty in an empty graph.</summary>
public sealed class NearestPoint
{
    public Node? node { get; set; }

    public Point? point { get; set; }

    public float? distance { get; set; }
}
