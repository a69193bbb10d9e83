/*
 * Decides whether the energy bundle is offered, starts its purchase and counts what was delivered.
 * GetOpenState weighs the config row against a daily count in the cooking save. Purchase only
 * hands the product to the store; as an IPackSeller, the model then names the contents in Find and
 * books the sale in OnDelivered. The count and the time of the last purchase belong together,
 * since the time tells whether the count is still today's.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Energy;

/// <summary>Sells hours of endless energy where the player has run out of it, some times a day.</summary>
public sealed class BuyEnergyBundleModel : IPackSeller
{
    private const string LogTitle = "BuyEnergyBundle: ";

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    public BuyEnergyBundleConfig? GetConfig() => Manager<BuyEnergyBundleConfigManager>.Instance.GetConfig();

    public bool GetOpenState()
    {
        if (GetConfig() is not { } pack || !ActivityModel.CheckOpenType(pack.OpenType, pack.OpenTypeParam))
            return false;
        if (pack.IsOpen == 0)
        {
            DebugUtil.Log(LogTitle + "not offered, its row is closed.");
            return false;
        }

        // Both times are in milliseconds and are compared in seconds. The reset must come before
        // the limit is checked, or yesterday's purchases would count today; it also means that
        // asking for the state can change the save.
        if (!Utils.IsSameDay(Clock.DeviceNow / 1000, Save.BuyEnergyBundleBuyTime / 1000))
            Save.BuyEnergyBundleBuyCount = 0;
        // With MaxBuyCount 2, counts of 0 and 1 still offer the pack, and 2 ends it for the day.
        if (Save.BuyEnergyBundleBuyCount < pack.MaxBuyCount)
            return true;
        DebugUtil.Log(LogTitle + "not offered, it was bought often enough today.");
        return false;
    }

    public string GetPrice() => GetConfig() is { } pack && Manager<GameConfigManager>.Instance.ShopConfigsDic.TryGetValue(pack.ShopItemId, out var product)
        ? Manager<StoreUIModel>.Instance.GetPriceText(product)
        : "";

    /// <summary>The player sees the pack.</summary>
    public void ReportDisplay()
    {
        if (GetConfig() is { } pack && Manager<GameConfigManager>.Instance.ShopConfigsDic.TryGetValue(pack.ShopItemId, out var product))
            StoreUIModel.SendMonetizationDisplayBI(MonetizationIAPEventPlacement.PLACEMENT_INFINITY_ENERGY_BUNDLE, product.Product_Id);
    }

    public void Purchase()
    {
        if (GetConfig() is { } pack)
            Manager<StoreUIModel>.Instance.Purchase(pack.ShopItemId, new BIIAPExtra
            {
                Placement = MonetizationIAPEventPlacement.PLACEMENT_INFINITY_ENERGY_BUNDLE,
                Data1 = $"{Manager<ClientMgr>.Instance.MainMaxLevel}",
            });
    }

    /// <summary>
    /// Null tells that the product is not this pack. The contents come from the row as it is at
    /// this moment, and the promise plays no part.
    /// </summary>
    public PaidPack? Find(ShopConfig product, string promise) => GetConfig() is { } pack && pack.ShopItemId == product.Id
        ? new PaidPack(PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList))
        : null;

    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        // Counted on delivery and not on the tap, so a purchase that is broken off uses up
        // nothing.
        Save.BuyEnergyBundleBuyCount++;
        Save.BuyEnergyBundleBuyTime = Clock.DeviceNow;
        BuyEnergyController.Close();
        CommonGetRewardController.Open(CommonUtils.RewardDoubleListToDictionary(pack.Rewards));
    }
}
