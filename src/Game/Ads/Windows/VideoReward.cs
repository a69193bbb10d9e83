using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Ads.Windows;

/// <summary>Pays what a video at a place has earned, and reports it.</summary>
internal static class VideoReward
{
    /// <summary>The player has it before anything is shown of it.</summary>
    /// <returns>How much it was.</returns>
    public static int Pay(Bonus bonus, RewardedVideoPositionEnum pos, ItemChangeReasonArgs reason)
    {
        var count = bonus.DrawAmount();
        CommonUtils.AddRewardById(bonus.Rewardid, count, reason);
        if (Manager<GameConfigManager>.Instance.GetRewardConfigById(bonus.Rewardid) is { } reward)
            Report(pos, AdLogicManager.ConvertRewardToBiItem(reward), count);
        return count;
    }

    public static void Report(RewardedVideoPositionEnum pos, Item item, int count) => Manager<AdLogicManager>.Instance.SendAdBI(
        MonetizationAdEventType.MONETIZATION_EVENT_REWARD_VIDEO_DID_REWARD,
        AdLogicManager.RVPos2BIPlacement(pos),
        MonetizationAdEventReason.MONETIZATION_EVENT_REASON_AD_NONE,
        item,
        count);
}
