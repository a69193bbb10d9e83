/*
 * Passes a balance and its change on under the FSBENTO_CHANGED key.
 */
namespace Quillo.Game.World.Wallets;

public sealed class FSBentoChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "FSBENTO_CHANGED";
}
