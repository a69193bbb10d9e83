using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Level.Windows;

/// <summary>The video that doubles what a won level pays.</summary>
internal static class WinVideo
{
    /// <summary>Where it is offered now; null when it is not, or would pay money that buys nothing any more.</summary>
    public static RewardedVideoPositionEnum? Find()
    {
        var street = Manager<FSModel>.Instance;
        if (street.IsCurrentFSOpenNow || (street.IsInFSHome && street.IsMoneyLeftOver))
            return null;
        var position = street.IsInFSHome ? RewardedVideoPositionEnum.E_FSGameWin : RewardedVideoPositionEnum.E_GameWin;
        return Manager<AdLogicManager>.Instance.ShouldShowRV(position, withBI: true) ? position : null;
    }

    /// <summary>Coins that were doubled come from the video.</summary>
    public static ItemChangeReasonArgs ReasonOf(LevelCollection level)
    {
        var place = Manager<AdLogicModel>.Instance.GetAdRewardConfig(RewardedVideoPositionEnum.E_GameWin)?.PlaceId;
        return new ItemChangeReasonArgs(ItemChangeReason.Ads, $"{place}", $"{level.LevelId}");
    }

    /// <param name="position">Where it was watched.</param>
    /// <param name="amount">All that the player gets now.</param>
    public static void Report(RewardedVideoPositionEnum position, int amount) => Manager<AdLogicManager>.Instance.SendAdBI(
        MonetizationAdEventType.MONETIZATION_EVENT_REWARD_VIDEO_DID_REWARD,
        AdLogicManager.RVPos2BIPlacement(position),
        MonetizationAdEventReason.MONETIZATION_EVENT_REASON_AD_NONE,
        position == RewardedVideoPositionEnum.E_GameWin ? Item.Coin : UserData.ItemOf((int)FSCurrencyUtils.Current),
        amount);
}
