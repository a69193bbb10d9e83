/*
 * Tells listeners of FSSTAR_CHANGED the new star count and its change.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

public sealed class FSStarChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "FSSTAR_CHANGED";
}
