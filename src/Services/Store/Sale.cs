namespace Quillo.Services.Store;

/// <summary>Something that was paid, until the game has delivered it, or as long as the player owns it.</summary>
/// <param name="SoldAt">In milliseconds since 1970.</param>
/// <param name="IsKept">Delivered, and the player's for good or until it runs out.</param>
internal sealed record Sale(string ProductId, string TransactionId, string Receipt, long SoldAt = 0, bool IsKept = false)
{
    /// <summary>The player who has paid; empty in files of old.</summary>
    public string OwnerId { get; init; } = "";

    public override string ToString() => $"{ProductId} {TransactionId}";
}
