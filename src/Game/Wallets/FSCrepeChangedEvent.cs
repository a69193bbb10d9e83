namespace Quillo.Game.Wallets;

public sealed class FSCrepeChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "FSCREPE_CHANGED";
}
