namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>Drives a simulation and shows where things are.</summary>
public interface IRenderer
{
    void Clear();

    void Draw(float iTimeStep);
}
