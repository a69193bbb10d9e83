using Quillo.Game.Data;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>A stage of a fund: a golden and a free reward.</summary>
public sealed class CFStageRewardsConfig
{
    public int Id { get; set; }

    /// <summary>The golden reward.</summary>
    [Reward] public IReadOnlyList<int> RewardItemList1 { get; set; } = [];
    public IReadOnlyList<int> RewardItemCountList1 { get; set; } = [];

    /// <summary>The free reward.</summary>
    [Reward] public IReadOnlyList<int> RewardItemList2 { get; set; } = [];
    public IReadOnlyList<int> RewardItemCountList2 { get; set; } = [];

    /// <summary>All points that it takes.</summary>
    public int UnlockScore { get; set; }

    /// <summary>Ids with their counts.</summary>
    public IReadOnlyList<(int Id, int Count)> GetRewards(bool isGold) =>
        isGold ? [.. RewardItemList1.Zip(RewardItemCountList1)] : [.. RewardItemList2.Zip(RewardItemCountList2)];
}
