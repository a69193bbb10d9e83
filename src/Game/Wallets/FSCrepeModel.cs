/*
 * Binds the shared wallet rules to the crepe count in the save; the base class checks the amount,
 * writes it, tells displays and books it.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>Crepes, a currency of the Food Street.</summary>
public sealed class FSCrepeModel : Wallet
{
    public int CrepeNumber => Amount;

    protected override int Amount
    {
        get => Save.FsCrepeCount;
        set => Save.FsCrepeCount = value;
    }

    protected override Item Item => Item.Fscrepe;

    /// <summary>
    /// Only writes the save, with no event and no booking; UserData.SetRes does both itself.
    /// </summary>
    public void SetCrepeNumber(int num) => Amount = num;

    public bool AddCrepe(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Add(num, reason, disEvent);

    public bool CostCrepe(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Cost(num, reason, disEvent);

    protected override WalletChangedEvent MakeEvent(int current, int change) => new FSCrepeChangedEvent(current, change);
}
