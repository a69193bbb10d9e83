namespace Quillo.Game.Home.Bubbles;

/// <summary>What nodes and edges carry.</summary>
public class GraphData
{
    public string label { get; set; } = "";
}
