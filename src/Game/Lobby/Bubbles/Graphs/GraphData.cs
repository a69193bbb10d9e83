namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>What nodes and edges carry.</summary>
public class GraphData
{
    public string label { get; set; } = "";
}
