namespace Quillo.Game.World;

/// <summary>
/// What the home is entered with after a level or at the start. The home takes the rewards and wishes out of it as it
/// follows them.
/// </summary>
public sealed class EnterWorldParm
{
    /// <summary>The player stays in their town, or in the Food Street.</summary>
    public const int PresentPlace = -1;

    /// <summary>A town, whose home is never the Food Street.</summary>
    public int WorldId { get; set; } = PresentPlace;

    /// <summary>The player wants the next level at once.</summary>
    public bool RecommendLevel { get; set; }

    public bool Navigate { get; set; }

    /// <summary>The player comes straight from the home of another town: their visit goes on.</summary>
    public bool IsFromHome { get; set; }

    /// <summary>The player wants to improve the kitchen of the last level.</summary>
    public bool OpenFoodCookerWindow { get; set; }

    public int RewardCoins { get; set; }

    public int RewardDiamond { get; set; }

    /// <summary>Keys.</summary>
    public int RewardFragment { get; set; }

    public int RewardStar { get; set; }

    public int RewardFSCurrency { get; set; }

    /// <summary>The level that was won, or -1.</summary>
    public int RewardCompletedLevelId { get; set; } = -1;

    /// <summary>The restaurant from which the rewards fly, or -1.</summary>
    public int MapId { get; set; } = -1;

    /// <summary>The level that was won had been opened once more.</summary>
    public bool IsCompletedReunlockLevel { get; set; }
}
