using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Events;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Sales.Windows;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Common;
using Quillo.Protocol;

namespace Quillo.Game.Store.Sales;

/// <summary>
/// Knows which packs of gems are on sale, and what the next one brings. The server plans the sales; how far the player has
/// come in each of them lies in the save.
/// </summary>
public sealed class StoreSaleModel
{
    private const string StoreBadge = "store";

    private static readonly StoreSaleConfigModel NoSale = new();

    private readonly Dictionary<int, StoreSaleConfigModel> _sales = [];
    private string? _fetchedTime;

    /// <summary>All that the server has told of, in its order.</summary>
    public IReadOnlyCollection<StoreSaleConfigModel> SaleConfigs => _sales.Values;

    /// <summary>Whether any pack is on sale for the player.</summary>
    public bool HasGemSaleLive => _sales.Values.Any(static sale => sale.IsOpen() || sale.HasCoupon);

    /// <summary>When the newest sale began that the player may hear of, as the device's clock shows it.</summary>
    public long NewestStart => Clock.OnDevice(
        _sales.Values.Where(static sale => sale.GetStoreSaleType() != StoreSaleGemType.Normal).Select(static sale => sale.StartTime).DefaultIfEmpty().Max());

    private static GameConfigManager Tables => Manager<GameConfigManager>.Instance;

    /// <summary>Whoever can still get the offers for new players is not confused by others.</summary>
    public static bool IsOpenCommonCondition() => Stage.Current.Services.Find<IBeginnerOffers>() is not { AreOver: false };

    /// <summary>Asks the server which sales there are, unless it has told so lately.</summary>
    public void RequestActivityInfosFromServer()
    {
        if (CommonUtils.IsLocalConfigValid(_fetchedTime, Tables.GlobalConfig.SeverActivityDataFetchCD))
            return;
        Manager<APIManager>.Instance.Send<CGetShopConfig, SGetShopConfig>(
            new CGetShopConfig { Platform = Platform.Google, Version = (ulong)Math.Max(0, Manager<VersionManager>.Instance.GetVersionCode()) },
            answer =>
            {
                ParseActivityServerData(answer);
                _fetchedTime = $"{Clock.DeviceNow / 1000}";
            },
            static (code, text, _) => DebugUtil.LogWarning("The store's sales could not be fetched: {0}, {1}", code, text));
    }

    /// <summary>Takes over the server's plan. What has not changed stays as it is; what it no longer names, too.</summary>
    public void ParseActivityServerData(SGetShopConfig answer)
    {
        foreach (var sale in answer.ShopSaleConfigs)
        {
            if (IsKnown(sale))
                continue;
            var known = _sales[(int)sale.ShopItemId] = new StoreSaleConfigModel(sale);
            known.KeepPlan();
        }

        TellOfChange();
    }

    /// <summary>The sale of a pack of gems, which may give nothing; null when the product is none.</summary>
    public StoreSaleConfigModel? GetGemSaleConfig(int shopItemId) =>
        Tables.ShopConfigs.FirstOrDefault(row => row.Id == shopItemId) is not { ProductType: ProductKind.Gems } ? null
            : _sales.GetValueOrDefault(shopItemId) ?? new StoreSaleConfigModel(shopItemId);

    /// <summary>Whether a pack is on sale for the player.</summary>
    public bool SaleIsOpen(int shopItemId) => GetGemSaleConfig(shopItemId)?.IsOpen() == true;

    public bool IsOpen(StoreSaleGemType kind, int shopItemId, bool ignoreEndTime = false) =>
        GetGemSaleConfig(shopItemId) is { } sale && sale.PlannedType == kind && sale.IsOpen(ignoreEndTime);

    /// <summary>Whether the next pack costs less.</summary>
    public bool IsSecondDiscountDiscount(int shopItemId) =>
        IsOpen(StoreSaleGemType.SecondDiscount, shopItemId) && _sales[shopItemId] is var sale && sale.Purchases + 1 == sale.StoreSaleData1;

    /// <summary>Whether the next pack is free.</summary>
    public bool IsBuyGetFreeFree(int shopItemId) => GetGemSaleConfig(shopItemId) is { PlannedType: StoreSaleGemType.BuyGetFree, IsOwing: true };

    /// <summary>Whether the wheel turns before the next pack is sold.</summary>
    public bool IsBuyGetSpinSpin(int shopItemId) => GetGemSaleConfig(shopItemId) is { PlannedType: StoreSaleGemType.BuyGetSpin, IsOwing: true };

    /// <summary>What is sold when the player asks for a pack: the pack, or the same for less.</summary>
    public int GetShopItemToBuy(int shopItemId) => IsSecondDiscountDiscount(shopItemId) ? _sales[shopItemId].StoreSaleData3 : shopItemId;

    /// <summary>The pack whose cheaper twin a product is; 0 when none is on such a sale.</summary>
    public int GetOriginalShopItemId(int shopItemId)
    {
        if (Tables.GetShopConfig(shopItemId).ProductType == ProductKind.Gems)
            return shopItemId;
        if (_sales.Values.FirstOrDefault(sale => sale.StoreSaleData3 == shopItemId && IsOpen(StoreSaleGemType.SecondDiscount, sale.ShopItemId, ignoreEndTime: true)) is { } found)
            return found.ShopItemId;
        DebugUtil.LogWarning("No pack of gems is known whose cheaper twin is product {0}.", shopItemId);
        return 0;
    }

    /// <summary>What a player may expect who pays for a product now; null when it is on no sale.</summary>
    public SalePromise? GetPromise(int shopItemId)
    {
        if (Tables.GetShopConfig(shopItemId).ProductType is not (ProductKind.Gems or ProductKind.GemsOnSale))
            return null;
        var packId = GetOriginalShopItemId(shopItemId);

        // The cheaper twin of a pack is only sold in a sale, which may have ended since.
        if (packId == 0 || !_sales.TryGetValue(packId, out var sale) || !sale.IsOpen(ignoreEndTime: packId != shopItemId))
            return null;
        var multiple = sale.PlannedType == StoreSaleGemType.HandselMultiples ? sale.StoreSaleData1 + 1 : 1;
        return new SalePromise(packId, multiple, sale.StoreSaleInsId);
    }

    /// <summary>For developers: brings a product of the table as if it had just been paid.</summary>
    public static void Debug_Rechargeuccess(int shopItemId) => Manager<StoreUIModel>.Instance.DeliverUnpaid(shopItemId, "debug");

    /// <summary>Counts a purchase in the sale in which it was made, also when that has ended since.</summary>
    public void AddBuyCount(SalePromise promise)
    {
        StoreSaleConfigModel.BoughtIn(promise.PackId, promise.SaleId).BuyCount++;
        TellOfChange();
    }

    /// <summary>Counts what the player has got in a sale without paying.</summary>
    public void AddBuyCount(int shopItemId)
    {
        if (GetGemSaleConfig(shopItemId) is not { IsOwing: true } sale)
            return;
        sale.Bought.BuyCount++;
        TellOfChange();
    }

    /// <summary>Gives the player what sales owe that are over, however long ago.</summary>
    /// <returns>What that was, by the kind of sale.</returns>
    public IReadOnlyList<(StoreSaleGemType Kind, int Id, int Count)> PayRest()
    {
        var paid = new List<(StoreSaleGemType, int, int)>();
        var bought = Manager<StorageManager>.Instance.GetStorage<StorageCook>().StoreSaleData.Values.SelectMany(static pack => pack.BuyInfo.Values);
        foreach (var record in bought.Where(static record => record.Plan is not null).ToList())
        {
            var sale = new StoreSaleConfigModel(ShopSaleConfig.Parser.ParseFrom(Convert.FromBase64String(record.Plan!)));
            if (sale.EndTime > Clock.ServerNow)
                continue;
            while (sale.IsOwing)
            {
                paid.Add(Pay(sale));
                record.BuyCount++;
            }

            // A pack that was paid in time may still come, and bring the next one for free.
            if (!Manager<IAPManager>.Instance.HasUnfulfilled)
                record.Plan = null;
        }

        return paid;
    }

    /// <summary>The player has taken the coupon: the sale is open for them.</summary>
    public void SaveClaimCard(int shopItemId)
    {
        if (GetGemSaleConfig(shopItemId) is not { PlannedType: not StoreSaleGemType.Normal } sale)
            return;
        sale.Bought.IsClaimCard = true;
        sale.KeepPlan();
        StoreSaleReport.Send(sale, OpsEventAction.ClaimCoupon);
        TellOfChange();
    }

    /// <summary>The player stands before the gems, and so takes all coupons that wait: not each finds a visit that has room for its window.</summary>
    public void TakeCoupons()
    {
        foreach (var sale in _sales.Values.Where(static sale => sale.HasCoupon))
            SaveClaimCard(sale.ShopItemId);
    }

    /// <summary>
    /// The sale that the home points at: the one that ends first of those that want to be pointed at. The home asks all the
    /// time, so nothing is made anew here.
    /// </summary>
    public StoreSaleConfigModel GetDisplayItem()
    {
        var (found, wantsStyle) = (NoSale, false);
        foreach (var sale in _sales.Values)
        {
            if (sale.GetStoreSaleType() == StoreSaleGemType.Normal)
                continue;
            var hasStyle = sale.StoreSaleGemDisplayStyle != StoreSaleGemDisplayStyle.None;
            if (hasStyle && !wantsStyle)
                (found, wantsStyle) = (NoSale, true);
            if (hasStyle == wantsStyle && (sale.IsOpen() || sale.HasCoupon) && (found == NoSale || sale.EndTime < found.EndTime))
                found = sale;
        }

        return found;
    }

    /// <summary>Marks the store while the sale wants it. Sales begin and end by the clock, so the home asks again and again.</summary>
    public void SetRedPoint() =>
        Manager<RedPointCenter>.Instance.Set(StoreBadge, GetDisplayItem() is { StoreSaleGemDisplayStyle: StoreSaleGemDisplayStyle.RedPoint } ? 1 : 0);

    /// <summary>What a sale is about, in the player's language; empty when the pack is on none.</summary>
    public string GetDescStringa(int shopItemId) => SaleIsOpen(shopItemId) ? _sales[shopItemId].Describe("UI_store_tips_") : "";

    /// <summary>Tells of the newest open sale.</summary>
    /// <param name="onCloseOver">Runs when the player is done with it, and with the store if they went there.</param>
    public bool TryOpenNoticeDialog(Action onCloseOver)
    {
        if (_sales.Values.Where(static sale => sale.IsOpen()).MaxBy(static sale => sale.StartTime) is not { } found)
            return false;
        StoreSaleNoticeController.Open(found, onCloseOver);
        return true;
    }

    /// <summary>Brings the coupon of a sale that begins with one, until the player takes it.</summary>
    /// <param name="onCloseOver">Runs when the player has taken it.</param>
    public bool TryOpenStoreGemDiscountGetCouponDialog(Action onCloseOver)
    {
        if (_sales.Values.FirstOrDefault(static sale => sale.HasCoupon) is not { } found)
            return false;
        StoreSaleGetCouponController.Open(found, onCloseOver);
        return true;
    }

    /// <summary>The prize of the next turn. It is drawn once, and stays until the player has it.</summary>
    public int GetBuyGetSpinSpinRewardIndex(int shopItemId) => _sales[shopItemId].DrawPrize().Id;

    /// <summary>Gives the player the prize that was drawn.</summary>
    public void AddSpinReward(int shopItemId) => _sales[shopItemId].GivePrize();

    private static (StoreSaleGemType Kind, int Id, int Count) Pay(StoreSaleConfigModel sale)
    {
        if (sale.PlannedType == StoreSaleGemType.BuyGetSpin)
        {
            var prize = sale.GivePrize();
            return (sale.PlannedType, prize.Type, prize.Value);
        }

        var pack = Tables.GetShopConfig(sale.ShopItemId);
        CommonUtils.AddRewardById(RewardIds.Gems, pack.Amount, new ItemChangeReasonArgs(ItemChangeReason.Iap, pack.Product_Id, "0"));
        return (sale.PlannedType, RewardIds.Gems, pack.Amount);
    }

    private bool IsKnown(ShopSaleConfig sale) => _sales.TryGetValue((int)sale.ShopItemId, out var known)
        && (known.StoreSaleInsId, known.StartTime, known.EndTime, known.ManualEnd) == (sale.ShopSaleInsId, (long)sale.StartTime, (long)sale.EndTime, sale.ManualEnd);

    private void TellOfChange()
    {
        SetRedPoint();
        Manager<EventDispatcher>.Instance.DispatchEvent(new StoreSaleUpdateEvent());
    }
}
