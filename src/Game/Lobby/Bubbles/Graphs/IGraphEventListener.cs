namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>Hears of every change of a graph.</summary>
public interface IGraphEventListener
{
    void GraphChanged();
}
