using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

/// <summary>
/// Tells those who show a wallet what is in it now. While rewards fly, it comes several times or not at all: whoever counts what
/// the player gets hears <see cref="WalletBookedEvent"/>.
/// </summary>
public abstract class WalletChangedEvent(string type, int currentNumber, int changedNumber) : BaseEvent(type)
{
    public int CurrentNumber { get; } = currentNumber;

    /// <summary>Positive when the player got some, negative when they paid, 0 when only the display is old.</summary>
    public int ChangedNumber { get; } = changedNumber;
}
