using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Events;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Net;
using Quillo.Game.Offers.Starter;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>
/// Packs that the game server plans: what is in them, for whom, and in which order. The next pack of a chain comes when the
/// one before is sold out.
/// </summary>
public sealed class SaleModel() : ActivityResHotUpdate(ActivityResType.Bundle), IPackSeller
{
    /// <summary>A pack was delivered.</summary>
    public const string WindowDestroyEvent = "SALE_WINDOW_DESTROY";

    private readonly Dictionary<string, SaleConfig> _known = [];
    private List<SaleConfig> _live = [];
    private string _fetchedTime = "0";

    /// <summary>What is offered, in its order.</summary>
    public IReadOnlyList<SaleConfig> Live => _live;

    /// <summary>When the newest of the packs began that run now, as the device's clock shows it.</summary>
    public long NewestStart => Clock.OnDevice(_live.Where(IsActivityOpened).Select(static sale => (long)sale.Sale.StartTime).DefaultIfEmpty().Max());

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Shows the best discount of all packs that can be had.</summary>
    public static LobbyButton MakeButton()
    {
        var model = Manager<SaleModel>.Instance;
        var reported = "";
        return new LobbyButton("HolidaySaleButton", LobbyPlace.Offer, "LobbyAtlas/disc-belt", () => model.OpenSaleSpecialOfferUI(onCloseOver: null))
        {
            Window = "SalePack/",
            Subject = static () => nameof(CheckSaleBag),
            IsShown = () =>
            {
                if (model.FindForButton() is not { } sale)
                    return false;
                if (reported != sale.ActivityBundleId)
                    Report(sale, OpsEventAction.ShowIcon);
                reported = sale.ActivityBundleId;
                return true;
            },
            SecondsLeft = () => model.FindForButton() is { } sale ? GetActivityLeftTime(sale) / 1000 : -1,
            Discount = () => model.FindForButton()?.Pack.Discount ?? 0,
            Round = () => model.FindForButton()?.ServerActivityBundleId ?? "",
            PictureNow = () => model.FindForButton()?.Layout.MainUIButton,
        };
    }

    private int PacksSideBySide => _live is [{ Layout.IsDouble: true }, ..] ? 2 : 1;

    public static StorageCookSale GetStorageCookSaleData(string activityBundleId)
    {
        if (!Save.SaleData.TryGetValue(activityBundleId, out var data))
            Save.SaleData[activityBundleId] = data = new StorageCookSale();
        return data;
    }

    public static bool IsSaleAvailable(SaleConfig sale) => GetStorageCookSaleData(sale.ActivityBundleId).BuyCount < sale.MaxSellCount;

    public static string GetCurrentPrice(SaleConfig sale) => OfferPrices.Now(sale.Pack.ShopItemId, sale.Pack.CurPrice);

    /// <summary>In milliseconds.</summary>
    public static long GetActivityLeftTime(SaleConfig sale) => Math.Max(0, (long)sale.Sale.EndTime - Clock.ServerNow);

    public static void Purchase(SaleConfig sale) => Manager<StoreUIModel>.Instance.Purchase(
        sale.Pack.ShopItemId,
        new BIIAPExtra { Placement = MonetizationIAPEventPlacement.PLACEMENT_SALE_SEGMENTATION, Data1 = sale.ServerActivityBundleId },
        promise: new PaidPack(sale.Goods, OfferId: sale.ActivityBundleId).Write());

    public static void Report(SaleConfig? sale, OpsEventAction action, string product = "") => Report(sale?.ActivityBundleId ?? "-1", action, product);

    /// <summary>Reports that the player sees what they have bought, also when it is from no sale.</summary>
    public static void ReportReward(ShopConfig product) =>
        Report(Manager<SaleModel>.Instance.GetSaleConfigByShopConfigId(product.Id)?.ActivityBundleId ?? "", OpsEventAction.PopPurchaseSuccess);

    /// <summary>Asks the server which packs there are, unless it has told so lately.</summary>
    public void RequestActivityInfosFromServer()
    {
        TryPullActivityRes();
        if (!Manager<APIManager>.Instance.HasLogin
            || CommonUtils.IsLocalConfigValid(_fetchedTime, Manager<GameConfigManager>.Instance.GlobalConfig.SeverActivityDataFetchCD))
            return;
        Manager<APIManager>.Instance.Send<CGetNewResBundles, SGetNewResBundles>(
            new CGetNewResBundles { Platform = Platform.Google, Version = (ulong)Math.Max(0, Manager<VersionManager>.Instance.GetVersionCode()) },
            answer => Stage.Guard(answer, OnAnswer),
            (code, text, answer) => DebugUtil.LogWarning("The packs on sale could not be fetched: {0}, {1}, {2}", code, text, answer));
    }

    /// <summary>The player has another save: the packs are chosen anew.</summary>
    public void ResetUserGroup()
    {
        _fetchedTime = "";
        _known.Clear();
        _live = [];
    }

    /// <summary>Takes a list of sales. What has not changed stays as it is; what has is all that is offered from now on.</summary>
    public void ParseActivityServerData(SGetNewResBundles answer)
    {
        var packs = Manager<SaleConfigManager>.Instance.Read(answer.BundleActivities);
        ChooseGemPictures(packs);
        var news = packs.Where(pack => !_known.TryGetValue(pack.ActivityBundleId, out var known) || !known.IsSameAs(pack)).ToList();
        foreach (var pack in news)
        {
            SetFiles(pack.ServerActivityBundleId, pack.Sale.ResourcePath);
            _known[pack.ActivityBundleId] = pack;
        }

        if (news.Count > 0)
            _live = news;
        CheckActivityResState();
        TryPullActivityRes();
    }

    /// <summary>The server's time decides, not the player's clock. Both ends are outside.</summary>
    public bool IsActivityOpened(SaleConfig sale) => IsActivityResourcesDownloaded(sale.ServerActivityBundleId)
        && (long)sale.Sale.StartTime < Clock.ServerNow && Clock.ServerNow < (long)sale.Sale.EndTime && !sale.Sale.ManualEnd;

    /// <param name="sale">The pack.</param>
    /// <param name="isAuto">It would open by itself, which it does once a day.</param>
    public bool CheckIfCanOpen(SaleConfig sale, bool isAuto)
    {
        var data = GetStorageCookSaleData(sale.ActivityBundleId);
        if (isAuto && data.LastPopTime > 0 && Utils.IsSameDay(Clock.DeviceNow / 1000, data.LastPopTime / 1000))
            return false;
        if (!IsActivityOpened(sale) || !IsSaleAvailable(sale))
            return false;

        // Whoever has once been offered a pack keeps it, also when they would no longer be chosen.
        return data.IsIgnoreOpenType || (data.IsIgnoreOpenType = ActivityModel.CheckOpenType(sale.Pack.OpenType, sale.Pack.OpenTypeParam));
    }

    /// <summary>Offers the packs by itself, once a day.</summary>
    public bool TryOpenDialog(Action onCloseOver)
    {
        var due = _live.Where(sale => CheckIfCanOpen(sale, isAuto: true)).ToList();
        if (due.Count == 0 || Manager<StarterPackModel>.Instance.CheckIfCanOpen(isAuto: false) || !OpenSaleSpecialOfferUI(onCloseOver))
            return false;
        foreach (var sale in due)
            GetStorageCookSaleData(sale.ActivityBundleId).LastPopTime = Clock.DeviceNow;
        return true;
    }

    /// <summary>Opens the first pack that can be had, or the first two side by side.</summary>
    public bool OpenSaleSpecialOfferUI(Action? onCloseOver)
    {
        var shown = _live.Skip(FindShown()).Take(PacksSideBySide).ToArray();
        return shown.Length > 0
            && Manager<UIManager>.Instance.OpenCookingWindow<SaleSpecialOfferBaseController>(
                shown[0].Layout.ShowUI, UIWindowType.PopupTip, window => window.Prepare(shown, onCloseOver)) is not null;
    }

    /// <summary>A pack by the product that it sells; one that is offered now comes first.</summary>
    public SaleConfig? GetSaleConfigByShopConfigId(int shopConfigId) =>
        _live.Concat(_known.Values).FirstOrDefault(sale => sale.Pack.ShopItemId == shopConfigId);

    /// <summary>What was promised at the payment holds, also when the sale is over.</summary>
    public PaidPack? Find(ShopConfig product, string promise) => PaidPack.Read(promise, SaleRewardController.Path)
        ?? (GetSaleConfigByShopConfigId(product.Id) is { } sale ? new PaidPack(sale.Goods, SaleRewardController.Path, sale.ActivityBundleId) : null);

    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        GetStorageCookSaleData(pack.OfferId).BuyCount++;
        DebugUtil.Log("Sale: a pack was delivered, and its window may go.");
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(WindowDestroyEvent));
    }

    private static void Report(string saleId, OpsEventAction action, string product = "") =>
        QuilloBI.SendEvent(new OpsEvent(saleId, OpsEventType.Sale, action, Data1: "lobby", Data2: product));

    /// <summary>Of two packs, the one with fewer gems shows the smaller heap.</summary>
    private static void ChooseGemPictures(IReadOnlyList<SaleConfig> packs)
    {
        if (packs.Count < 2 || packs[0].GemCount == packs[^1].GemCount)
            return;
        var smaller = packs[0].GemCount < packs[^1].GemCount ? packs[0] : packs[^1];
        if (smaller.GetGemIndex() is >= 0 and var gem && SaleConfigManager.GemPictures(smaller.Layout) is [var first, ..])
            smaller.RewardItemPic[gem] = first;
    }

    private void OnAnswer(SGetNewResBundles answer)
    {
        ParseActivityServerData(answer);
        _fetchedTime = $"{Clock.DeviceNow / 1000}";
    }

    /// <summary>The home asks every second, so it makes nothing anew.</summary>
    private SaleConfig? FindForButton()
    {
        if (_live.Count == 0 || !IsActivityOpened(_live[0]) || Manager<StarterPackModel>.Instance.CheckIfCanOpen(isAuto: false))
            return null;
        SaleConfig? best = null;
        var first = FindShown();
        for (var place = first; place < Math.Min(first + PacksSideBySide, _live.Count); place++)
        {
            if (CheckIfCanOpen(_live[place], isAuto: false) && (best is null || _live[place].Pack.Discount > best.Pack.Discount))
                best = _live[place];
        }

        return best;
    }

    /// <summary>Where the packs begin that the player sees next; behind the last one when there is none.</summary>
    private int FindShown()
    {
        for (var first = 0; first + PacksSideBySide <= _live.Count; first += PacksSideBySide)
        {
            for (var place = first; place < first + PacksSideBySide; place++)
            {
                if (CheckIfCanOpen(_live[place], isAuto: false))
                    return first;
            }
        }

        return _live.Count;
    }
}
