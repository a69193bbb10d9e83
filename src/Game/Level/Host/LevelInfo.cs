namespace Quillo.Game.Level.Host;

/// <summary>What is reported about one run of a level.</summary>
public sealed class LevelInfo
{
    public int FoodThrow { get; set; }

    public int FoodBurn { get; set; }
}
