namespace Quillo.Game.Wallets;

public sealed class FSBentoChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "FSBENTO_CHANGED";
}
