using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quillo.Game.Store.Payments;

/// <summary>A receipt as all stores of phones write it. The till of a desktop has its own kind.</summary>
/// <param name="Store">Which store has written it.</param>
/// <param name="TransactionID">The sale.</param>
/// <param name="Payload">What that store has signed, in its own form.</param>
public sealed record Receipt(string Store = "", string TransactionID = "", string Payload = "")
{
    /// <summary>The store tells how long a subscription runs. The oldest receipts of one of them don't.</summary>
    public bool HasSubscriptionInfo => Store switch
    {
        "GooglePlay" => ReadObject(TextOf(ReadObject(TextOf(ReadObject(Payload), "json")), "developerPayload")) is { } sold
            && sold.ContainsKey("is_free_trial") && sold.ContainsKey("has_introductory_price_trial"),
        "AppleAppStore" or "AmazonApps" or "MacAppStore" => true,
        _ => false,
    };

    /// <summary>Null for a text that is no such receipt.</summary>
    public static Receipt? Read(string text) =>
        ReadObject(text) is { } receipt && TextOf(receipt, nameof(Store)) is { } store && TextOf(receipt, nameof(Payload)) is { } payload
            ? new Receipt(store, TextOf(receipt, nameof(TransactionID)) ?? "", payload)
            : null;

    /// <summary>It proves the sale, so no log has it.</summary>
    public override string ToString() => $"{Store} {TransactionID}";

    private static string? TextOf(JsonObject? from, string member) =>
        from?[member] is JsonValue value && value.TryGetValue<string>(out var text) ? text : null;

    private static JsonObject? ReadObject(string? text)
    {
        try
        {
            return text is null ? null : JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
