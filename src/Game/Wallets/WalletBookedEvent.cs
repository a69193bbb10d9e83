using Quillo.Game.Analytics;
using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

/// <summary>The player has got or paid something. It is told once for each change, whatever the counters show.</summary>
/// <param name="item">The currency.</param>
/// <param name="change">Negative when they have paid.</param>
/// <param name="amount">What they have now.</param>
/// <param name="reason">For what.</param>
public sealed class WalletBookedEvent(Item item, int change, int amount, ItemChangeReasonArgs reason) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "WALLET_BOOKED";

    public Item Item { get; } = item;

    public int Change { get; } = change;

    public int Amount { get; } = amount;

    public ItemChangeReasonArgs Reason { get; } = reason;
}
