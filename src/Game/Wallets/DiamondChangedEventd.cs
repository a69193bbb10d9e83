namespace Quillo.Game.Wallets;

public sealed class DiamondChangedEventd(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "DIAMOND_CHANGED";
}
