namespace Quillo.Game.Level.Host;

/// <summary>Gathers what is reported about the running level.</summary>
public sealed class GameBIManager
{
    public LevelInfo LevelInfo { get; private set; } = new();
}
