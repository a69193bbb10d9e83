using Quillo.Engine;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Rules;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Events;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Sales;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Store;

/// <content>What costs money.</content>
public sealed partial class StoreUIModel
{
    /// <summary>Raised when something was bought, or could not be.</summary>
    public const string PurchaseEnded = "REFRESH_PURCHASE_STORE";

    private const float LongestWait = 50;

    private readonly GoodsDelivery _delivery = new();
    private Action? _onPurchaseFinish;
    private bool _isDelayTold;

    public StoreUIModel() => Manager<EventManager>.Instance.Subscribe<UnfulfilledPaymentPending>(OnUnfulfilledPaymentPending);

    /// <summary>From where the player came to the last purchase.</summary>
    public BIIAPExtra IAPBIPara { get; private set; } = new();

    /// <summary>Whether things can be had for money.</summary>
    public bool CanSell => Payments.GetAllProductInfo().Count > 0;

    private static IAPManager Payments => Manager<IAPManager>.Instance;

    private static IGemBonus? Bonus => Stage.Current.Services.Find<IGemBonus>();

    /// <summary>Opens the store of the device with all products of the table.</summary>
    public void Init() => Payments.Init(Manager<GameConfigManager>.Instance.ShopConfigs
        .Where(static row => row.PurchaseType is >= 0 and <= 2)
        .ToDictionary(static row => row.Product_Id, static row => (EProductType)row.PurchaseType));

    /// <summary>Whether buying a product ends those clips.</summary>
    public bool EndsAds(ShopConfig product) => (int)Math.Round(product.Price * 100) >= InterstitialRules.NoADSMoney && !InterstitialRules.HasPaidEnough;

    /// <summary>What a product costs where the player lives.</summary>
    public string GetPriceText(ShopConfig? product) =>
        Payments.GetAllProductInfo().FirstOrDefault(known => known.Id == product?.Product_Id)?.PriceText ?? CommonUtils.GetLocalizedPriceString(product);

    /// <summary>The gems that a product brings now, with all that a sale or an offer adds, but without surprises.</summary>
    public static int GemsOf(ShopConfig product)
    {
        if (Manager<StoreSaleModel>.Instance.GetPromise(product.Id) is { } promise)
            return Manager<GameConfigManager>.Instance.GetShopConfig(promise.PackId).Amount * promise.Multiple;

        // A piggy bank may be broken before it is as full as the table says.
        if (product.Amount > 0 && Stage.Current.Services.Find<IPackSellers>()?.Find(product.ProductType)?.Find(product, promise: "") is { } pack)
            return pack.Rewards.Where(static reward => reward.RewardId == RewardIds.Gems).Sum(static reward => reward.Count);
        return product.Amount + (Bonus is { IsSurprise: false } bonus ? bonus.GemsFor(product.Id) : 0);
    }

    /// <summary>Buys a product of the table for money. What was paid arrives, now or later.</summary>
    /// <param name="shopId">Its row.</param>
    /// <param name="extra">From where the player comes; as the last time when left out.</param>
    /// <param name="onFinish">Runs when it was bought. It grants nothing, for it may run twice.</param>
    /// <param name="promise">What the seller wants to know again when the goods arrive.</param>
    public void Purchase(int shopId, BIIAPExtra? extra = null, Action? onFinish = null, string promise = "")
    {
        _onPurchaseFinish = onFinish;
        IAPBIPara = extra ?? IAPBIPara;
        var product = Manager<GameConfigManager>.Instance.GetShopConfig(shopId);
        Report("MONETIZATION_EVENT_IAP_PURCHASE_CLICK", product.Product_Id);
        if (!Manager<Reachability>.Instance.HasNetwork)
        {
            Tell("&key.UI_store_common_offlineerr_text");
            return;
        }

        if (!CanSell)
        {
            Tell("&key.UI_cannot_connect_to_google_play");
            return;
        }

        _isDelayTold = false;
        Manager<WaitingManager>.Instance.OpenWindow(LongestWait, timedOut: () => TellOfDelay(product.Product_Id));
        if (Payments.IsProductAlreadyOwned(product.Product_Id))
        {
            RequestUnfulfilledPaymentsAndTryVerify(product.Product_Id, OnPurchased);
            onFinish?.Invoke();
            return;
        }

        Manager<AdLogicManager>.Instance.SpecialOrder = true;
        Payments.PurchaseProduct(product.Product_Id, OnPurchased, promise.Length > 0 ? promise : PromiseOf(shopId));
    }

    /// <summary>Gives a pack of gems that is free in a sale, unless that has just ended.</summary>
    public void TakeFreePack(ShopConfig pack)
    {
        if (Manager<StoreSaleModel>.Instance.IsBuyGetFreeFree(pack.Id))
            _delivery.GiveFree(pack);
        else
            Tell("&key.UI_errmsg_expire_error");
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(PurchaseEnded));
    }

    /// <summary>Brings a product of the table that nobody has paid.</summary>
    public void DeliverUnpaid(int shopId, string transactionId)
    {
        _delivery.GiveUnpaid(new PaidItem(transactionId, Manager<GameConfigManager>.Instance.GetShopConfig(shopId).Product_Id, PromiseOf(shopId)));
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(PurchaseEnded));
    }

    /// <summary>Delivers what was paid before the game ended too early, or while the server did not answer.</summary>
    public void CheckVerifyUnfulfilledPayments()
    {
        _delivery.DeliverAll();
        RequestUnfulfilledPaymentsAndTryVerify("", OnFound);
    }

    /// <summary>Reports that the player sees something that can be bought with money.</summary>
    public static void SendMonetizationDisplayBI(MonetizationIAPEventPlacement placement, string productId, string data1 = "") =>
        QuilloBI.SendPurchaseEvent("MONETIZATION_EVENT_IAP_PURCHASE_DISPLAY", placement, productId, data1: data1);

    /// <summary>Reports that something bought with money was delivered.</summary>
    public void SendIAPBI(BIIAPExtra purchase, Item item, long amount, string data3) =>
        QuilloBI.SendEvent(purchase.Delivered(item, amount, data3));

    /// <summary>What gems bring more than usual now.</summary>
    private static string PromiseOf(int shopId) =>
        Manager<StoreSaleModel>.Instance.GetPromise(shopId)?.Write() ?? Bonus?.PromiseBonus(shopId) ?? "";

    private static void RequestUnfulfilledPaymentsAndTryVerify(string productId, PurchaseCallback callback)
    {
        if (!Payments.HasUnfulfilled)
        {
            callback(false, productId, PurchaseFailureReason.Unknown);
            return;
        }

        Manager<APIManager>.Instance.Send<CListUnfulfilledPayments, SListUnfulfilledPayments>(
            new CListUnfulfilledPayments(),
            answer =>
            {
                foreach (var payment in answer.Payments)
                    Payments.SetUnfulfilledPaymentId(payment.ProductId, payment.PaymentId);
                Payments.VerifyUnfulfilledPayment(callback, productId);
            },
            (code, text, _) =>
            {
                DebugUtil.LogWarning("The unfulfilled payments could not be fetched: {0}, {1}", code, text);
                callback(false, productId, PurchaseFailureReason.Unknown);
            });
    }

    /// <summary>Nobody is interrupted in a level, or on the way to one.</summary>
    private void OnUnfulfilledPaymentPending(UnfulfilledPaymentPending raised)
    {
        if (IHomeWindow.Opened is not null)
            CheckVerifyUnfulfilledPayments();
    }

    /// <summary>The player has not asked for it now, so only what arrives is worth a word.</summary>
    private void OnFound(bool success, string productId, PurchaseFailureReason reason)
    {
        if (success)
            Deliver();
    }

    private void OnPurchased(bool success, string productId, PurchaseFailureReason reason)
    {
        Manager<WaitingManager>.Instance.CloseWindow();
        if (success)
        {
            Deliver();
            _onPurchaseFinish?.Invoke();
            return;
        }

        ReportFailure(productId, reason);
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(PurchaseEnded));
        if (Payments.IsProductAlreadyOwned(productId))
            TellOfDelay(productId);
        else if (reason is not (PurchaseFailureReason.UserCancelled or PurchaseFailureReason.PaymentDeclined)
                 && !Manager<AccountManager>.Instance.OfferToPlayHere())
            Tell("&key.UI_cannot_connect_to_google_play");
    }

    /// <summary>Once for each purchase: when the wait ends, or when the answer does not come at all.</summary>
    private void TellOfDelay(string productId)
    {
        if (_isDelayTold || !Payments.IsProductAlreadyOwned(productId))
            return;
        _isDelayTold = true;
        Tell("&key.UI_purchase_on_its_way");
    }

    private void Deliver()
    {
        _delivery.DeliverAll();
        CommonUtils.ResetOpenStoreTimesWithoutPayment();
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(PurchaseEnded));
    }

    private void Report(string type, string productId, string reason = "") => QuilloBI.SendPurchaseEvent(
        type, IAPBIPara.Placement, productId, reason, IAPBIPara.Data1, IAPBIPara.Data2);

    /// <summary>Some packs have an event of their own for it.</summary>
    private void ReportFailure(string productId, PurchaseFailureReason reason)
    {
        switch (Manager<GameConfigManager>.Instance.ShopConfigs.FirstOrDefault(row => row.Product_Id == productId)?.ProductType)
        {
            case ProductKind.StarterPack:
                QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_STARTER_PACK_PURCHASE_FAIL, $"{reason}");
                break;
            case ProductKind.StreetPack:
                QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SUPER_PACK_PURCHASE_FAIL, $"{reason}");
                break;
            case ProductKind.LimitedPack:
                QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_POBING_PACK_PURCHASE_FAIL, $"{reason}", "1");
                break;
            case ProductKind.GrandPack:
                QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_POBING_PACK_PURCHASE_FAIL, $"{reason}", "2");
                break;
        }

        Report(
            "MONETIZATION_EVENT_IAP_PURCHASE_NOT_SUCCESS",
            productId,
            reason == PurchaseFailureReason.UserCancelled ? "MONETIZATION_EVENT_REASON_IAP_CANCEL" : "MONETIZATION_EVENT_REASON_IAP_FAIL");
    }

    private static void Tell(string key) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = key, HasCloseButton = false });
}
