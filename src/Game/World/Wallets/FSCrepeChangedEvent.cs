/*
 * Passes a balance and its change on under the FSCREPE_CHANGED key.
 */
namespace Quillo.Game.World.Wallets;

public sealed class FSCrepeChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "FSCREPE_CHANGED";
}
