/*
 * Tells listeners of FSCREPE_CHANGED the new crepe count and by how much it changed.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

public sealed class FSCrepeChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "FSCREPE_CHANGED";
}
