/*
 * Tells listeners of STAR_CHANGED the new star count and its change.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

public sealed class StarChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "STAR_CHANGED";
}
