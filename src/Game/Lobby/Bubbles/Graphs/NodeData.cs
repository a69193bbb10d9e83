namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>What a node carries.</summary>
public sealed class NodeData : GraphData
{
    public float mass { get; set; } = 1;

    /// <summary>Where it begins; the simulation moves this very vector. Without one it begins somewhere.</summary>
    public AbstractVector? initialPostion { get; set; }

    /// <summary>The id that it had in the graph from which it was merged.</summary>
    public string origID { get; set; } = "";
}
