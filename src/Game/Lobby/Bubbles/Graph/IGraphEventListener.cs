namespace Quillo.Game.Lobby.Bubbles;

/// <summary>Hears of every change of a graph.</summary>
public interface IGraphEventListener
{
    void GraphChanged();
}
