namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>What an edge carries.</summary>
public sealed class EdgeData : GraphData
{
    /// <summary>The distance at which it neither pulls nor pushes.</summary>
    public float length { get; set; } = 1;
}
