/*
 * Tells listeners of FSBENTO_CHANGED the new bento count and by how much it changed.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

public sealed class FSBentoChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "FSBENTO_CHANGED";
}
