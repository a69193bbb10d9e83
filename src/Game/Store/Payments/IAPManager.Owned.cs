using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Protocol;

namespace Quillo.Game.Store.Payments;

/// <content>What the player keeps: things bought for good, and subscriptions.</content>
public sealed partial class IAPManager
{
    private IReadOnlyList<string> _checkProductIds = [];
    private bool _isCheckRequestLocked;

    /// <summary>Whether the server has confirmed what the player owns.</summary>
    public bool DidCheckSubscribeState { get; private set; }

    public EProductType GetProductTypeByProductId(string productId) => _products.GetValueOrDefault(productId, EProductType.UNKNOWN);

    /// <summary>All that the store holds a receipt for.</summary>
    public IReadOnlyDictionary<string, EProductType> GetOwnedProducts() =>
        GetAllProductInfo().Where(static product => product.Receipt.Length > 0).ToDictionary(static product => product.Id, static product => product.Type);

    /// <summary>The same for people to read, with a line for each product.</summary>
    public string GetOwnedProductsFormatString() =>
        string.Concat(GetOwnedProducts().Select(static product => $"{product.Key} : {product.Value}\n"));

    public bool HasOwnedProduct(string productId) => GetOwnedProducts().ContainsKey(productId);

    /// <summary>What lasts, without subscriptions that have run out.</summary>
    public IReadOnlyList<StoreProduct> GetAvailableSubscriptionAndNonConsumableProducts() =>
    [
        .. GetAllProductInfo().Where(static product => product.Receipt.Length > 0
            && (product.Type == EProductType.NONCONSUMABLE || (product.Type == EProductType.SUBSCRIPTION && RemainingTimeOf(product) > 0))),
    ];

    /// <summary>Whether the receipt of a phone's store says how long a subscription runs. The till of a desktop always does.</summary>
    public static bool CheckIfProductIsAvailableForSubscriptionManager(string receipt) => Receipt.Read(receipt) is { HasSubscriptionInfo: true };

    /// <summary>How long a subscription runs; null for one that the player does not have, or no longer.</summary>
    public SubscriptionInfo? GetAvailableSubscriptionInfo(string productId) =>
        Find(productId) is { Type: EProductType.SUBSCRIPTION, Receipt.Length: > 0 } product && RemainingTimeOf(product) is > 0 and var left
            ? new SubscriptionInfo(product.EndsAt, left, product.SubscriptionPeriod, product.FreeTrialPeriod)
            : null;

    /// <summary>How many milliseconds a subscription still runs.</summary>
    public long GetRemainingTime(string productId) => GetAvailableSubscriptionInfo(productId)?.RemainingTime ?? 0;

    public bool IsSubscribed(string productId) => GetAvailableSubscriptionInfo(productId) is not null;

    /// <summary>Asks the server what the player owns.</summary>
    /// <param name="ignoreReceipt">Goes by what the server remembers, not by the receipts of this device.</param>
    /// <param name="checkCompleted">Hears the products; without an answer those of the last time.</param>
    public void CheckSubscriptionAndNonConsumableState(bool ignoreReceipt, Action<IReadOnlyList<string>> checkCompleted)
    {
        if (!Manager<Reachability>.Instance.HasNetwork || _isCheckRequestLocked)
            checkCompleted(_checkProductIds);
        else if (ignoreReceipt)
            CheckWhatServerKnows(checkCompleted);
        else
            CheckReceipts(GetAvailableSubscriptionAndNonConsumableProducts(), checkCompleted);
    }

    /// <summary>Finds again what was bought for good on this device.</summary>
    public void RestorePurchases(Action<IReadOnlyList<string>> restoreCompleted) => OnTransactionsRestored(success: true, restoreCompleted);

    /// <summary>The store has looked for what was bought on other devices. The till of a desktop need not look.</summary>
    /// <param name="success">Whether it could.</param>
    /// <param name="restoreCompleted">Hears the products that the server confirms.</param>
    public void OnTransactionsRestored(bool success, Action<IReadOnlyList<string>> restoreCompleted) => _stage.Posts.Post(() =>
    {
        if (success)
        {
            CheckSubscriptionAndNonConsumableState(ignoreReceipt: false, restoreCompleted);
            return;
        }

        DebugUtil.LogWarning("IAPManager: the store could not restore anything.");
        restoreCompleted([]);
    });

    private static long RemainingTimeOf(StoreProduct product) => product.EndsAt - Clock.DeviceNow;

    private static bool Counts(SCheckSubPayments.Types.SubscriptionResult result) => result.ProductId.Length > 0 && result.RemainingTime > 0;

    private void CheckWhatServerKnows(Action<IReadOnlyList<string>> checkCompleted)
    {
        _isCheckRequestLocked = true;
        Server.Send<CCheckSubPayments, SCheckSubPayments>(
            new CCheckSubPayments(),
            answer => End(isAnswered: true, [.. answer.Subscriptions.Where(Counts).Select(static result => result.ProductId).Distinct()]),
            (_, _, _) => End(isAnswered: false, _checkProductIds));

        void End(bool isAnswered, IReadOnlyList<string> found)
        {
            _isCheckRequestLocked = false;
            (DidCheckSubscribeState, _checkProductIds) = (isAnswered, found);
            checkCompleted(found);
        }
    }

    private void CheckReceipts(IReadOnlyList<StoreProduct> products, Action<IReadOnlyList<string>> checkCompleted)
    {
        var found = new List<string>();
        var left = products.Count;
        if (left == 0)
        {
            DidCheckSubscribeState = true;
            checkCompleted(_checkProductIds);
        }

        foreach (var product in products)
        {
            Server.Send<CCheckSubPayments, SCheckSubPayments>(
                new CCheckSubPayments { ProductId = product.Id, Receipt = product.Receipt, PurchaseType = (CCheckSubPayments.Types.PurchaseType)product.Type },
                answer => End(isAnswered: true, isOwned: answer.Subscriptions.Any(Counts)),
                (_, _, _) => End(isAnswered: false, isOwned: false));

            void End(bool isAnswered, bool isOwned)
            {
                if (isOwned)
                    found.Add(product.Id);
                if (--left > 0)
                    return;
                DidCheckSubscribeState = isAnswered;
                if (isAnswered)
                    _checkProductIds = found;
                checkCompleted(_checkProductIds);
            }
        }
    }
}
