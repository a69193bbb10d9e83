/*
 * Carries a coin balance and its change under the COIN_CHANGED key, plus a flag for displays.
 */
namespace Quillo.Game.World.Wallets;

public sealed class CoinChangedEvent(int currentNumber, int changedNumber, bool disEvent)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "COIN_CHANGED";

    /// <summary>Whether displays of coins follow.</summary>
    public bool DisEvent { get; } = disEvent;
}
