namespace Quillo.Game.Wallets;

public sealed class FSStarChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "FSSTAR_CHANGED";
}
