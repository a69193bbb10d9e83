namespace Quillo.Services.Store;

/// <summary>Something that was paid, until the game has delivered it.</summary>
internal sealed record Sale(string ProductId, string TransactionId, string Receipt)
{
    public override string ToString() => $"{ProductId} {TransactionId}";
}
