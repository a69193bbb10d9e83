namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>The random numbers of the library: where things without a place begin.</summary>
public static class Util
{
    private static readonly Random Generator = new();

    /// <summary>At least 0 and below 1.</summary>
    public static float Random() => (float)Generator.NextDouble();
}
