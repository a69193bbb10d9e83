namespace Quillo.Game.Store.Payments;

/// <summary>A product as the store sells it to this player.</summary>
/// <param name="Id">As in the table of products.</param>
/// <param name="PriceText">As the player reads it, such as "4,99 €".</param>
/// <param name="Price">The same as a number.</param>
/// <param name="CurrencyCode">Three letters, such as "EUR".</param>
public sealed record StoreProduct(string Id, string PriceText, decimal Price, string CurrencyCode)
{
    public bool IsAvailable { get; init; } = true;

    public EProductType Type { get; init; }

    /// <summary>When a subscription runs out, in milliseconds since 1970.</summary>
    public long EndsAt { get; init; }

    /// <summary>For how many milliseconds a subscription is paid at once.</summary>
    public long SubscriptionPeriod { get; init; }

    /// <summary>For how many milliseconds it is free at first; 0 for none.</summary>
    public long FreeTrialPeriod { get; init; }

    /// <summary>Of the sale that the store tells about, or of what the player owns; else empty.</summary>
    public string TransactionId { get; init; } = "";

    /// <summary>The player for whom that was bought; 0 when the store does not know.</summary>
    public ulong OwnerId { get; init; }

    /// <summary>Proves the sale, so it stands in no log.</summary>
    public string Receipt { get; init; } = "";

    public override string ToString() => $"{Id} {TransactionId}";
}
