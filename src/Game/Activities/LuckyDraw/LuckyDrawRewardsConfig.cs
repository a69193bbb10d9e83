using Quillo.Game.Data;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>What lies in a cup of the wheel.</summary>
public sealed class LuckyDrawRewardsConfig
{
    public int Id { get; set; }
    [Reward] public IReadOnlyList<int> RewardItemList { get; set; } = [];
    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];

    /// <summary>Its chance to be drawn, beside those of the other cups that are left.</summary>
    public int Probability { get; set; }

    public IEnumerable<(int Id, int Count)> Rewards => RewardItemList.Zip(RewardItemCountList);
}
