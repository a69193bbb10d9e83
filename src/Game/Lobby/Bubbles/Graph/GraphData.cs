namespace Quillo.Game.Lobby.Bubbles;

/// <summary>What nodes and edges carry.</summary>
public class GraphData
{
    public string label { get; set; } = "";
}
