namespace Quillo.Game.Wallets;

public sealed class StarChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber)
{
    public const string EventType = "STAR_CHANGED";
}
