using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;

namespace Quillo.Game.Level.Windows.Bundle;

/// <summary>When a pack is offered with a second chance, and what is in it. One of its rewards is drawn anew each day.</summary>
public sealed class MoreguestBundleModel
{
    private const string LogTitle = "MoreguestBundle: ";

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Only players who have none of the boost are offered more of it.</summary>
    public bool GetOpenState(BoostTypeEnum boost)
    {
        var store = Manager<StoreUIModel>.Instance;
        if (!store.CanSell
            || Manager<MoreguestBundleConfigManager>.Instance.GetConfig(boost) is not { } bundle
            || !ActivityModel.CheckOpenType(bundle.OpenType, bundle.OpenTypeParam))
            return false;
        if (store.BoostCount((int)boost) > 0)
        {
            DebugUtil.Log(LogTitle + "not offered, the player has some.");
            return false;
        }

        if (bundle.IsOpen == 0)
            DebugUtil.Log(LogTitle + "not offered, its row is closed.");
        return bundle.IsOpen != 0;
    }

    /// <summary>The rewards with their counts, as they are shown now.</summary>
    public IReadOnlyList<(int RewardId, int Count)> GetRewardWithRandom(MoreguestBundleConfig bundle)
    {
        TryRandomReward(bundle);
        return GetRewards(bundle);
    }

    /// <summary>Gives the player what was bought, as it was shown, also when midnight has passed since.</summary>
    /// <returns>False when nobody knows the product; then the purchase must wait.</returns>
    public bool PopRewardUIWindow(ShopConfig product, BIIAPExtra purchase)
    {
        if (Manager<MoreguestBundleConfigManager>.Instance.GetConfigByShopitemID(product.Id) is not { } bundle)
            return false;
        if (Save.MoreGuestBundleRandomItemId == 0)
            TryRandomReward(bundle);
        var rewards = CommonUtils.RewardDoubleListToDictionary(GetRewards(bundle));
        CommonUtils.AddRewards(rewards, new ItemChangeReasonArgs(ItemChangeReason.Iap), purchase);
        Save.MoreGuestBundleLastRandomTime = 0;
        CommonGetRewardController.Open(rewards, MoreguestController.PlayAnim);
        return true;
    }

    private static List<(int RewardId, int Count)> GetRewards(MoreguestBundleConfig bundle) =>
    [
        .. bundle.RewardItemList.Zip(bundle.RewardItemCountList, static (rewardId, count) => (rewardId, count))
            .Select(reward => reward.rewardId == 0 ? GetDrawn(bundle, reward.count) : reward),
    ];

    private static (int RewardId, int Count) GetDrawn(MoreguestBundleConfig bundle, int count)
    {
        var drawn = Save.MoreGuestBundleRandomItemId;
        var place = bundle.RandomItemList.TakeWhile(id => id != drawn).Count();
        return (drawn, place < bundle.RandomItemCountList.Count ? count * bundle.RandomItemCountList[place] : count);
    }

    /// <summary>The draw holds for the rest of its day. A draw of 0 takes the first, whatever its weight.</summary>
    private static void TryRandomReward(MoreguestBundleConfig bundle)
    {
        var now = Clock.DeviceNow;
        var isFresh = Utils.IsSameDay(Save.MoreGuestBundleLastRandomTime / 1000, now / 1000)
            && bundle.RandomItemList.Contains(Save.MoreGuestBundleRandomItemId);
        if (isFresh || bundle.RandomItemWeightList.Count == 0)
            return;
        var drawn = Stage.Current.Random.Next(Math.Max(1, bundle.RandomItemWeightList.Sum()));
        var total = 0;
        var place = bundle.RandomItemWeightList.TakeWhile(weight => (total += weight) < drawn).Count();
        Save.MoreGuestBundleRandomItemId = bundle.RandomItemList[place];
        Save.MoreGuestBundleLastRandomTime = now;
    }
}
