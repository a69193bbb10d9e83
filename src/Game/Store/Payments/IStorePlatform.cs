namespace Quillo.Game.Store.Payments;

/// <summary>
/// The store of the device, which takes the money. It tells the game what happens in a later frame, never inside the call
/// that has caused it.
/// </summary>
public interface IStorePlatform
{
    /// <summary>Empty until the store is ready.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>
    /// Opens the store. When it is ready, it first tells again of all sales that were never finished.
    /// </summary>
    void Initialize(IReadOnlyDictionary<string, EProductType> products, IStoreListener listener);

    /// <summary>Asks the player to pay. Nothing is sold again before its last sale is finished.</summary>
    /// <param name="productId">What is bought.</param>
    /// <param name="ownerId">Who buys it; the receipt names him.</param>
    void Purchase(string productId, string ownerId);

    /// <summary>The player has got what he has paid for, or never will: the sale is over.</summary>
    void ConfirmPendingPurchase(string transactionId);
}
