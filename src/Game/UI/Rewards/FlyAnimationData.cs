using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;

namespace Quillo.Game.UI.Rewards;

/// <summary>A reward to show and to fly.</summary>
/// <param name="RewardId">Its id in the table of rewards.</param>
/// <param name="DeltaCount">How much.</param>
public readonly record struct FlyAnimationData(int RewardId, int DeltaCount)
{
    public RewardsConfig? RewardsConfig => Manager<GameConfigManager>.Instance.GetRewardConfigById(RewardId);

    public RewardType Type => (RewardType)(RewardsConfig?.Type ?? 0);
}
