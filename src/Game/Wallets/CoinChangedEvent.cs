using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

public sealed class CoinChangedEvent(int currentNumber, int changedNumber, bool disEvent)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "COIN_CHANGED";

    /// <summary>Whether displays of coins follow.</summary>
    public bool DisEvent { get; } = disEvent;

    /// <summary>The player holds them already; only now have they landed on the counter.</summary>
    public bool IsLanding { get; init; }
}
