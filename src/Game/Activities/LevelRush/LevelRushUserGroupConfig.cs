using Quillo.Game.Data;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>A group of players. Each lower bound belongs to it, each upper one does not; a bound below 0 is none.</summary>
public sealed class LevelRushUserGroupConfig
{
    public int Id { get; set; }

    /// <summary>In gems, like the upper bound.</summary>
    public int MinBank { get; set; }

    public int MaxBank { get; set; }

    /// <summary>The highest level won, like the upper bound.</summary>
    [Level] public int MinLevel { get; set; }

    [Level] public int MaxLevel { get; set; }

    public bool Holds(int bank, int level) => IsWithin(bank, MinBank, MaxBank) && IsWithin(level, MinLevel, MaxLevel);

    private static bool IsWithin(int value, int least, int below) => (least < 0 || value >= least) && (below < 0 || value < below);
}
