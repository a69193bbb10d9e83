using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Timers;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Store.Payments;

/// <summary>
/// Leads a purchase from the first tap to its end: the server prepares the payment, the store takes the money, the server
/// verifies the receipt, the goods go into the save, and only then are store and server told that all is done. Whatever
/// breaks off on the way is taken up again by <see cref="VerifyUnfulfilledPayment"/>.
/// </summary>
public sealed partial class IAPManager : IStoreListener
{
    private const float SecondsBetweenTries = 5;
    private const float CheckPendingPurchaseInterval = 60;
    private const int VerifyRetries = 3;

    private readonly Stage _stage = Stage.Current;
    private readonly PaymentRecords _payments = new();
    private IReadOnlyDictionary<string, EProductType> _products = new Dictionary<string, EProductType>();
    private UnfulfilledPayment? _current;
    private PurchaseCallback? _callback;
    private PurchaseFailureReason _failureReason;
    private bool _isInitializing;
    private float _checkPendingPurchaseClock;
    private string _attribution = "";

    public IAPManager()
    {
        Manager<TimerManager>.Instance.AddDelegate(Tick);
        _stage.Routines.Start(TryInit());
    }

    public bool IsInitialized { get; private set; }

    /// <summary>A payment is on its way, which may be for whoever plays now.</summary>
    public bool HasUnfulfilled => _payments.All.Count > 0;

    private IStorePlatform? Platform => _stage.Services.Find<IStorePlatform>();

    private static APIManager Server => Manager<APIManager>.Instance;

    private static StorageManager Save => Manager<StorageManager>.Instance;

    /// <summary>It is not settled yet which kitchen goes on. What was paid waits, or it might go with the other one.</summary>
    private static bool IsKitchenOpen => Manager<ProfileExchange>.Instance.IsChoiceOpen;

    private static PaidGoods Goods => Manager<PaidGoods>.Instance;

    /// <summary>Opens the store with all its products. It is tried again until it succeeds.</summary>
    public void Init(IReadOnlyDictionary<string, EProductType> products)
    {
        if (IsInitialized || _isInitializing)
            return;
        _products = products;
        _payments.Load();
        Open();
    }

    /// <summary>What the store sells; nothing until it is ready.</summary>
    public IReadOnlyList<StoreProduct> GetAllProductInfo() => IsInitialized ? Platform!.Products : [];

    /// <summary>The player has paid for a product and not got it yet.</summary>
    public bool IsProductAlreadyOwned(string productId) => _payments.Find(productId) is { } payment && IsOwed(payment);

    /// <param name="productId">What is bought.</param>
    /// <param name="callback">Hears the end, once.</param>
    /// <param name="userData">Kept with the payment for the delivery.</param>
    /// <param name="attribution">What has led the player here. The server hears it with every receipt, until another one comes.</param>
    public void PurchaseProduct(string productId, PurchaseCallback callback, string userData = "", string attribution = "")
    {
        Report(IapStep.IAP_STEP_START, productId);
        if (!IsInitialized)
            callback(false, productId, PurchaseFailureReason.PurchasingUnavailable);
        else if (_current is not null)
            callback(false, productId, PurchaseFailureReason.DuplicateTransaction);
        else if (Find(productId) is not { IsAvailable: true })
            callback(false, productId, PurchaseFailureReason.ProductUnavailable);
        else
            Prepare(productId, Begin, () => callback(false, productId, PurchaseFailureReason.ProductUnavailable));

        void Begin(string paymentId)
        {
            // Another purchase may have been faster, or the store has told of an old one meanwhile.
            if (_current is not null || IsProductAlreadyOwned(productId))
            {
                callback(false, productId, PurchaseFailureReason.DuplicateTransaction);
                return;
            }

            var payment = new UnfulfilledPayment { PaymentId = paymentId, ProductId = productId, PlayerId = PaymentRecords.Player, UserData = userData };
            _payments.Add(payment);

            // What the player was promised must be on the disk before they pay for it.
            if (!Save.SaveAndFlush())
            {
                _payments.Remove(payment);
                callback(false, productId, PurchaseFailureReason.PurchasingUnavailable);
                return;
            }

            BeginWaiting(payment, callback);
            if (attribution.Length > 0)
                _attribution = attribution;
            Report(IapStep.IAP_STEP_INITIATE, payment);
            Platform!.Purchase(productId, payment.PlayerId.ToString(CultureInfo.InvariantCulture));
        }
    }

    /// <summary>By which id the server knows the payment for a product; false when none is on its way.</summary>
    public bool GetPaymentId(string productId, out string paymentId)
    {
        var payment = _payments.Find(productId);
        paymentId = payment?.PaymentId ?? "";
        return payment is not null;
    }

    /// <summary>What the seller wanted to know at the delivery; empty when nothing is on its way.</summary>
    public string GetUserData(string productId) => _payments.Find(productId)?.UserData ?? "";

    /// <summary>The server knows a payment by another id than the one that is kept here.</summary>
    public void SetUnfulfilledPaymentId(string productId, string paymentId)
    {
        if (productId.Length == 0 || paymentId.Length == 0)
        {
            DebugUtil.LogWarning("IAPManager: SetUnfulfilledPaymentId error productId : {0} paymentId: {1}", productId, paymentId);
            return;
        }

        if (_payments.Find(productId) is not { } payment || payment.PaymentId == paymentId)
            return;
        payment.PaymentId = paymentId;
        _payments.Store();
    }

    /// <summary>Goes on with a payment that has broken off.</summary>
    /// <param name="callback">Hears the end, once.</param>
    /// <param name="productId">For which product; any when left out.</param>
    public void VerifyUnfulfilledPayment(PurchaseCallback callback, string productId = "")
    {
        if (!IsInitialized || _payments.All.Count == 0)
        {
            callback(false, productId, PurchaseFailureReason.SignatureInvalid);
            return;
        }

        if (_current is not null || IsKitchenOpen)
        {
            callback(false, productId, PurchaseFailureReason.DuplicateTransaction);
            return;
        }

        foreach (var delivered in _payments.All.Where(static payment => PaymentRecords.IsOfPlayer(payment) && Goods.Knows(payment.TransactionId)).ToArray())
            Finish(delivered);
        if (_payments.All.FirstOrDefault(payment => IsOwed(payment) && (productId.Length == 0 || payment.ProductId == productId)) is not { } found)
        {
            callback(false, productId, PurchaseFailureReason.Unknown);
            return;
        }

        BeginWaiting(found, callback);
        if (found.Status == PaymentStatus.VERIFIED && PaymentRecords.IsOfPlayer(found))
            _stage.Posts.Post(() => Deliver(found));
        else
            Verify(found, VerifyRetries);
    }

    /// <summary>The first payment that nobody was waiting for when the store told of it.</summary>
    public UnfulfilledPayment? CheckPendingPurchase() => _payments.All.FirstOrDefault(static payment => payment.Pending);

    void IStoreListener.OnInitialized()
    {
        _isInitializing = false;
        IsInitialized = true;
        Report(IapStep.IAP_STEP_INITIALIZE_SUCCESS);
        Manager<EventManager>.Instance.Trigger(new IAPInitialized());
    }

    void IStoreListener.OnInitializeFailed(PurchaseFailureReason reason)
    {
        _isInitializing = false;
        DebugUtil.LogWarning("IAPManager: OnInitializeFailed. Reason: {0}", reason);
        Report(IapStep.IAP_STEP_INITIALIZE_FAILURE, data: $"{reason}");
    }

    /// <summary>
    /// A sale that nobody waits for is kept all the same, and verified later: when its owner plays, who may not be the one who
    /// plays now.
    /// </summary>
    bool IStoreListener.ProcessPurchase(StoreProduct product)
    {
        Report(IapStep.IAP_STEP_CALLBACK, product.Id, transactionId: product.TransactionId, data: _current is null ? "purchase_not_in_progress" : "");
        if (Goods.Knows(product.TransactionId))
            return true;

        var owner = product.OwnerId > 0 ? product.OwnerId : PaymentRecords.Player;
        var payment = _payments.Find(product.Id, owner);
        if (payment is null || (payment.Receipt.Length > 0 && payment.TransactionId != product.TransactionId))
        {
            // One after the other: the store tells of it again.
            if (payment is not null && IsOwed(payment))
                return false;
            payment = new UnfulfilledPayment { ProductId = product.Id, PlayerId = owner };
        }

        payment.TransactionId = product.TransactionId;
        payment.Receipt = product.Receipt;
        payment.Pending = payment != _current;
        _payments.Add(payment);
        if (!payment.Pending)
            Verify(payment, VerifyRetries);
        return false;
    }

    void IStoreListener.OnPurchaseFailed(string productId, PurchaseFailureReason reason)
    {
        DebugUtil.LogWarning("OnPurchaseFailed product = {0} reason = {1}", productId, reason);
        Report(IapStep.IAP_STEP_FAILURE, productId, data: $"{reason}");
        if (_current is not { } payment || payment.ProductId != productId)
            return;
        _failureReason = reason;
        EndWaiting(payment);
        Answer(false, payment);
    }

    /// <summary>Somebody else has to allow the purchase first, such as a parent. No store of a desktop asks for that.</summary>
    public static void OnDeferred(StoreProduct product)
    {
        DebugUtil.LogError("Purchase deferred: {0}", product.Id);
        Manager<BIManager>.Instance.SendException(new NotSupportedException("iOS延时处理，暂未实现"));
    }

    private void Open()
    {
        Report(IapStep.IAP_STEP_INITIALIZE, data: $"{_products.Count} products");
        if (_products.Count == 0 || Platform is not { } platform)
            return;
        _isInitializing = true;
        platform.Initialize(_products, this);
    }

    private IEnumerator<Wait?> TryInit()
    {
        while (!IsInitialized)
        {
            yield return Wait.Seconds(SecondsBetweenTries);
            if (!IsInitialized && !_isInitializing && _products.Count > 0 && Manager<Reachability>.Instance.HasNetwork)
                Open();
        }
    }

    private void Tick(float seconds)
    {
        _checkPendingPurchaseClock += seconds;
        if (_checkPendingPurchaseClock < CheckPendingPurchaseInterval)
            return;
        _checkPendingPurchaseClock = 0;
        if (CheckPendingPurchase() is { } payment)
            Manager<EventManager>.Instance.Trigger(new UnfulfilledPaymentPending(payment));
    }

    private StoreProduct? Find(string productId) => GetAllProductInfo().FirstOrDefault(product => product.Id == productId);

    /// <summary>Of what others have paid for, only the server knows whether it is settled, also when it lies in this kitchen.</summary>
    private static bool IsOwed(UnfulfilledPayment payment) =>
        payment.Receipt.Length > 0 && payment.Status < PaymentStatus.VERIFYFAILED
        && !(PaymentRecords.IsOfPlayer(payment) && Goods.Knows(payment.TransactionId));

    private void BeginWaiting(UnfulfilledPayment payment, PurchaseCallback callback)
    {
        _current = payment;
        _callback = callback;
        _failureReason = PurchaseFailureReason.Unknown;
    }

    private void EndWaiting(UnfulfilledPayment payment)
    {
        if (_current == payment)
            _current = null;
    }

    private void Answer(bool success, UnfulfilledPayment payment)
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(success, payment.ProductId, _failureReason);
    }

    private static void Report(IapStep step, UnfulfilledPayment payment, string data = "") =>
        Report(step, payment.ProductId, payment.PaymentId, payment.TransactionId, data);

    private static void Report(IapStep step, string productId = "", string paymentId = "", string transactionId = "", string data = "") =>
        Manager<BIManager>.Instance.SendIapStep(step, productId, paymentId, transactionId, data);
}
