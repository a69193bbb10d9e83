using Quillo.Game.Data;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>The gift of a stage.</summary>
public sealed class CookingMasterCupConfigRewardsConfig
{
    private const int MostRewards = 5;

    public int Id { get; set; }

    /// <summary>What is in it, by the ids of game/rewards, and how much of each.</summary>
    [Reward] public IReadOnlyList<int> RewardId { get; set; } = [];
    public IReadOnlyList<int> RewardCount { get; set; } = [];

    /// <summary>The name of its picture; with "-ready", "-open" and "-empty" behind it, the same gift later on.</summary>
    [Sprite("CookingMasterCupAtlas/*")] public string PackUI { get; set; } = "";

    public IReadOnlyList<(int Id, int Count)> Rewards => [.. RewardId.Zip(RewardCount).Take(MostRewards)];
}
