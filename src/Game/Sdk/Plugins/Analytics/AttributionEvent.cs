namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>An event as the attribution service counts it.</summary>
/// <param name="Token">By what token the service knows the event.</param>
/// <param name="Parameters">Details for the partners of the service.</param>
public sealed record AttributionEvent(string Token, IReadOnlyDictionary<string, string> Parameters)
{
    /// <summary>What the player has paid.</summary>
    public decimal? Revenue { get; init; }

    public string Currency { get; init; } = "";

    /// <summary>Keeps a purchase from counting twice.</summary>
    public string TransactionId { get; init; } = "";
}
