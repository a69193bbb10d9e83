using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillo.Protocol;

/// <summary>What the store says of a sale, for the game server to believe it.</summary>
/// <param name="TransactionId">Unlike that of any other sale.</param>
/// <param name="ProductId">What was sold.</param>
/// <param name="OwnerId">The player who has paid.</param>
/// <param name="PriceUS">In US dollars, such as "4.99".</param>
public sealed partial record StoreReceipt(string TransactionId, string ProductId, string OwnerId, string PriceUS)
{
    private const string Store = "StreetTill";

    public string Write(ReadOnlySpan<byte> secret)
    {
        var payload = SealedText.Make(JsonSerializer.SerializeToUtf8Bytes(this, ReceiptJson.Default.StoreReceipt), KeyOf(secret));
        return JsonSerializer.Serialize(new Envelope(Store, TransactionId, payload), ReceiptJson.Default.Envelope);
    }

    /// <summary>Null for a text that the store has not written.</summary>
    public static StoreReceipt? Read(string text, ReadOnlySpan<byte> secret)
    {
        try
        {
            return JsonSerializer.Deserialize(text, ReceiptJson.Default.Envelope) is { Store: Store, Payload: { } payload }
                && SealedText.Open(payload, KeyOf(secret)) is { } content
                ? JsonSerializer.Deserialize(content, ReceiptJson.Default.StoreReceipt)
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Nothing else that is sealed may pass for a receipt.</summary>
    private static byte[] KeyOf(ReadOnlySpan<byte> secret) => HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(Store));

    internal sealed record Envelope(string Store, string TransactionID, string Payload);

    [JsonSerializable(typeof(StoreReceipt))]
    [JsonSerializable(typeof(Envelope))]
    private sealed partial class ReceiptJson : JsonSerializerContext;
}
