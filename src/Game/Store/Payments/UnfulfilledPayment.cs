using System.Text.Json.Serialization;

namespace Quillo.Game.Store.Payments;

/// <summary>A payment on its way. It is kept on the device until all is done, for the game may end at any moment.</summary>
public sealed class UnfulfilledPayment
{
    /// <summary>The game server's; empty when it has not heard of the payment yet.</summary>
    public string PaymentId { get; set; } = "";

    public string ProductId { get; set; } = "";

    /// <summary>Who pays; 0 in records from before anybody asked.</summary>
    public ulong PlayerId { get; set; }

    /// <summary>The store's; empty until the player has paid.</summary>
    public string TransactionId { get; set; } = "";

    public PaymentStatus Status { get; set; }
    public string Receipt { get; set; } = "";

    /// <summary>What the seller wants to know at the delivery.</summary>
    public string UserData { get; set; } = "";

    /// <summary>The store has told of it when nobody was waiting for it.</summary>
    [JsonPropertyName("pending")]
    public bool Pending { get; set; }

    public override string ToString() => $"{ProductId} {TransactionId} {Status}";
}
