using Quillo.Game.Data;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Who may walk the trail, how it is parted, and what tickets cost.</summary>
public sealed class NoDieChallengeConfig : IEventRule
{
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>The level that the player must have won.</summary>
    [Level] public int PlayerMinLevel { get; set; }

    /// <summary>Wins in a row that open an egg.</summary>
    public int CheckPointStep { get; set; }

    public int LevelAmount { get; set; }

    /// <summary>The most tickets that are kept.</summary>
    public int MaxUserEnergy { get; set; }

    /// <summary>Seconds until tickets come back; 0 for never.</summary>
    public int EnergyRefillTime { get; set; }

    /// <summary>How many come then.</summary>
    public int EnergyRefillAmount { get; set; }

    /// <summary>Gems for all that are missing.</summary>
    public int EnergyGemPrice { get; set; }
}
