namespace Quillo.Game.Store.Payments;

/// <summary>Hears from the store.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(PurchaseFailureReason reason);

    /// <summary>Somebody has paid.</summary>
    /// <returns>Whether the sale is over; else it is told again at the next start, until it is confirmed.</returns>
    bool ProcessPurchase(StoreProduct product);

    void OnPurchaseFailed(string productId, PurchaseFailureReason reason);
}
