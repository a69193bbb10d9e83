using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Pobing;

/// <summary>A pack that is there for some hours, once.</summary>
/// <param name="place">Its row in the table.</param>
/// <param name="placement">For analytics of its purchase.</param>
public abstract class PobingBase(int place, MonetizationIAPEventPlacement placement)
{
    /// <summary>Null when the table does not have it.</summary>
    public PobingPackConfig? Config => Manager<GameConfigManager>.Instance.PobingPackConfig.ElementAtOrDefault(place);

    public bool CanOpen => Config is not null && Pobing.PobingIsActived && IsInTime && !IsPurchased;

    /// <summary>Both ends count.</summary>
    public bool IsInTime => Clock.DeviceNow is var now && Pobing.PobingStartTime > 0 && Pobing.PobingStartTime <= now && now <= EndTime;

    public long SecondsLeft => EndTime < Clock.DeviceNow ? -1 : (EndTime - Clock.DeviceNow) / 1000;

    /// <summary>How analytics calls it.</summary>
    public string ReportName => $"{place + 1}";

    public abstract bool IsPurchased { get; set; }

    protected static StoragePobing Pobing => Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.StoragePobing;

    /// <summary>In milliseconds since 1970.</summary>
    protected abstract long EndTime { get; set; }

    /// <summary>Both packs start together, when the player comes home after the offer for new chefs.</summary>
    public void SetActiveTime()
    {
        var chefEnd = Manager<StorageManager>.Instance.GetStorage<StorageCook>().NewChefEndTime;
        var isNew = Pobing.PobingStartTime == 0 && chefEnd < Clock.DeviceNow;
        if (chefEnd != 0 && (isNew || Utils.IsFromFarAhead(Pobing.PobingStartTime)))
            Pobing.PobingStartTime = Clock.DeviceNow;
        if (chefEnd != 0 && Pobing.PobingStartTime != 0 && Config is { } pack)
            EndTime = Pobing.PobingStartTime + (pack.Duration * 1000L);
    }

    /// <summary>Whoever has paid before never sees the packs; who pays later keeps them.</summary>
    public void SetActiveState()
    {
        if (IsInTime && !Pobing.PobingIsActived && Manager<StorageManager>.Instance.GetStorage<StorageCommon>().RevenueUSDCents == 0)
            Pobing.PobingIsActived = true;
    }

    public IReadOnlyList<(int RewardId, int Count)> GetRewardGoods() =>
        Config is { } pack && pack.RewardItemList.Count == pack.RewardItemCountList.Count ? PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList) : [];

    public string GetCurPrice() => Config is { } pack ? OfferPrices.Now(pack.ShopItemId, pack.CurPrice) : "";

    public void Purchase()
    {
        if (!CanOpen)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_POBING_PACK_PURCHASE, ReportName);
        Manager<StoreUIModel>.Instance.Purchase(Config!.ShopItemId, new BIIAPExtra
        {
            Placement = placement,
            Data1 = $"{Manager<ClientMgr>.Instance.CurrentMaxLevel}",
            Data2 = $"{EndTime - Clock.DeviceNow}",
        });
    }
}
