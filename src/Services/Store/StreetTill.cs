/*
 * Sells products for play money and keeps each sale on disk until it is delivered. Initialize must
 * come first, since it sets the listener that gets the answers. Purchase leads to Ask, Sell and
 * Tell; Tell offers the sale to the listener, and ConfirmPendingPurchase ends it, called from Tell
 * or later from outside. Purchase requests, the opening and the answers about money pass through
 * the stage's Posts, while confirmations act at once.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Quillo.Engine;
using Quillo.Game;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Store.Payments;
using Quillo.Protocol;

namespace Quillo.Services.Store;

/// <summary>
/// The store of this machine. It takes play money only, but is as strict as a real one: whoever has paid is told so again
/// at every start until the game says that all is done.
/// </summary>
/// <param name="folder">Where sales are kept that are not finished.</param>
public sealed class StreetTill(string folder) : IStorePlatform
{
    /// <summary>
    /// The L makes the product a long: 2,592,000,000 milliseconds would not fit an int.
    /// </summary>
    private const long SubscriptionMilliseconds = 30L * 24 * 3_600_000;

    private readonly Stage _stage = Stage.Current;
    /// <summary>
    /// Empty until Open succeeds; till then TypeOf takes every id for a consumable.
    /// </summary>
    private IReadOnlyDictionary<string, EProductType> _products = new Dictionary<string, EProductType>();
    private IStoreListener _listener = null!;

    /// <summary>Shows a product and its price, and tells null when the player has paid, or why not.</summary>
    public Action<ShopConfig, string, Action<PurchaseFailureReason?>> AskForMoney { get; init; } = TillController.Open;

    public IReadOnlyList<StoreProduct> Products => [.. _products.Keys.Select(Describe)];

    /// <summary>Read when the store opens, long after the first picture.</summary>
    private OpenSales Sales => field ??= new OpenSales(folder);

    public void Initialize(IReadOnlyDictionary<string, EProductType> products, IStoreListener listener)
    {
        _listener = listener;
        _stage.Posts.Post(() => Open(products));
    }

    public void Purchase(string productId, string ownerId) => _stage.Posts.Post(() =>
    {
        // FindOwned comes first because it also drops a subscription that has run out, which may
        // then be bought again below.
        if (FindOwned(productId) is { IsKept: true })
        {
            _listener.OnPurchaseFailed(productId, PurchaseFailureReason.DuplicateTransaction);
        }
        else if (Sales.FindOpen(productId, ownerId) is { } open)
        {
            // The player has paid before: no second payment is asked, and the sale waiting for
            // delivery is offered again after the refusal.
            _listener.OnPurchaseFailed(productId, PurchaseFailureReason.DuplicateTransaction);
            _stage.Posts.Post(() => Tell(open));
        }
        else if (RowOf(productId) is not { } row || !Manager<Reachability>.Instance.HasNetwork)
        {
            _listener.OnPurchaseFailed(productId, PurchaseFailureReason.PurchasingUnavailable);
        }
        else
        {
            Ask(row, ownerId);
        }
    });

    public void ConfirmPendingPurchase(string transactionId)
    {
        // A consumable is gone once delivered, so its sale is dropped. Other types are kept, and
        // FindOwned finds them later.
        if (Sales.Open.FirstOrDefault(sale => sale.TransactionId == transactionId) is { } sale && TypeOf(sale.ProductId) != EProductType.CONSUMABLE)
            Sales.Keep(transactionId);
        else
            Sales.Remove(transactionId);
    }

    private void Open(IReadOnlyDictionary<string, EProductType> products)
    {
        if (!Manager<Reachability>.Instance.HasNetwork)
        {
            _listener.OnInitializeFailed(PurchaseFailureReason.PurchasingUnavailable);
            return;
        }

        // Set before any sale is told: Tell and ConfirmPendingPurchase ask TypeOf, and with an
        // empty table a subscription would pass for a consumable and be dropped.
        _products = products;
        _listener.OnInitialized();
        // Sales.Open is a new list, so Tell may change the stored sales during the loop.
        foreach (var sale in Sales.Open)
            Tell(sale);
    }

    private void Ask(ShopConfig row, string ownerId) => AskForMoney(row, Describe(row.Product_Id).PriceText, failure => _stage.Posts.Post(() =>
    {
        if (failure is { } reason)
            _listener.OnPurchaseFailed(row.Product_Id, reason);
        else
            Sell(row, ownerId);
    }));

    /// <summary>Without a place to keep the sale, no money is taken.</summary>
    private void Sell(ShopConfig row, string ownerId)
    {
        var receipt = new StoreReceipt(
            "PIG." + RandomNumberGenerator.GetHexString(16), row.Product_Id, ownerId, row.Price.ToString(CultureInfo.InvariantCulture));
        var sale = new Sale(row.Product_Id, receipt.TransactionId, receipt.Write(Encoding.UTF8.GetBytes(ConfigurationController.Instance.APIServerSecret)), Clock.DeviceNow) { OwnerId = ownerId };
        // The sale is on disk before the listener hears of it. If the game stops in between, Open
        // tells it at the next start.
        if (Sales.Add(sale))
            Tell(sale);
        else
            _listener.OnPurchaseFailed(row.Product_Id, PurchaseFailureReason.PurchasingUnavailable);
    }

    private void Tell(Sale sale)
    {
        // Describe takes the first sale of the product, which may be another player's, so id,
        // receipt and owner come from this one. An empty owner becomes 0.
        var product = Describe(sale.ProductId) with
        {
            TransactionId = sale.TransactionId,
            Receipt = sale.Receipt,
            OwnerId = ulong.TryParse(sale.OwnerId, CultureInfo.InvariantCulture, out var owner) ? owner : 0,
        };
        // True means delivered at once; on false the sale stays open until it is confirmed.
        if (_listener.ProcessPurchase(product))
            ConfirmPendingPurchase(sale.TransactionId);
    }

    private StoreProduct Describe(string productId)
    {
        var (text, price, currency) = LocalPrices.Of((decimal)(RowOf(productId)?.Price ?? 0), Manager<LocalizationManager>.Instance.GetCurrentLocale());
        var owned = FindOwned(productId);
        var period = TypeOf(productId) == EProductType.SUBSCRIPTION ? SubscriptionMilliseconds : 0;
        return new StoreProduct(productId, text, price, currency)
        {
            Type = TypeOf(productId),
            Receipt = owned?.Receipt ?? "",
            TransactionId = owned?.TransactionId ?? "",
            EndsAt = owned is not null && period > 0 ? owned.SoldAt + period : 0,
            SubscriptionPeriod = period,
        };
    }

    private EProductType TypeOf(string productId) => _products.GetValueOrDefault(productId, EProductType.CONSUMABLE);

    /// <summary>A subscription that has run out can be bought again.</summary>
    private Sale? FindOwned(string productId)
    {
        var sale = Sales.Find(productId);
        // Returns null, open sales, other types and subscriptions still running as they are. At
        // exactly 30 days a subscription has run out.
        if (sale is not { IsKept: true } || TypeOf(productId) != EProductType.SUBSCRIPTION || Clock.DeviceNow < sale.SoldAt + SubscriptionMilliseconds)
            return sale;
        Sales.Remove(sale.TransactionId);
        return null;
    }

    private static ShopConfig? RowOf(string productId) =>
        Manager<GameConfigManager>.Instance.ShopConfigs.FirstOrDefault(row => row.Product_Id == productId);
}
