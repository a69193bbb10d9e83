/*
 * Binds the shared wallet rules to the Food Street's star count, which is saved apart from the
 * stars of the home.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>Stars of the Food Street.</summary>
public sealed class FSStarModel : Wallet
{
    public int StarNumber => Amount;

    protected override int Amount
    {
        get => Save.FsStarCount;
        set => Save.FsStarCount = value;
    }

    protected override Item Item => Item.Fsstar;

    /// <summary>
    /// Not null, so the base class logs each change, as in "Add Star : 5".
    /// </summary>
    protected override string? LogName => "Star";

    /// <summary>
    /// Only writes the save, with no event, log or booking.
    /// </summary>
    public void SetStarNumber(int num) => Amount = num;

    public bool AddStar(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Add(num, reason, disEvent);

    public bool CostStar(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Cost(num, reason, disEvent);

    protected override WalletChangedEvent MakeEvent(int current, int change) => new FSStarChangedEvent(current, change);
}
