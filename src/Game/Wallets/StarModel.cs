/*
 * Binds the shared wallet rules to the star count in the save; adding and paying go through the
 * base class, which also books them.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>Stars, which pay for the home.</summary>
public sealed class StarModel : Wallet
{
    public int StarNumber => Amount;

    protected override int Amount
    {
        get => Save.StarCount;
        set => Save.StarCount = value;
    }

    protected override Item Item => Item.Star;

    /// <summary>
    /// Not null, so the base class logs each change, as in "Cost Star : 3".
    /// </summary>
    protected override string? LogName => "Star";

    /// <summary>
    /// Only writes the save, with no event, log or booking.
    /// </summary>
    public void SetStarNumber(int num) => Amount = num;

    public bool AddStar(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Add(num, reason, disEvent);

    public bool CostStar(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Cost(num, reason, disEvent);

    protected override WalletChangedEvent MakeEvent(int current, int change) => new StarChangedEvent(current, change);
}
