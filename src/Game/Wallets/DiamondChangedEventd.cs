/*
 * Carries a gem change from DiamondModel.MakeEvent to listeners.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

public sealed class DiamondChangedEventd(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    /// <summary>
    /// Static, so the base constructor call can pass it.
    /// </summary>
    public static string EventType => "DIAMOND_CHANGED";
}
