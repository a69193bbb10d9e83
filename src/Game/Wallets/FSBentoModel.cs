/*
 * Binds the shared wallet rules to the bento count in the save; the base class checks the amount,
 * writes it, tells displays and books it.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>Bentos, a currency of the Food Street.</summary>
public sealed class FSBentoModel : Wallet
{
    public int BentoNumber => Amount;

    protected override int Amount
    {
        get => Save.FsBentoCount;
        set => Save.FsBentoCount = value;
    }

    protected override Item Item => Item.Fsbento;

    /// <summary>
    /// Only writes the save, with no event and no booking; UserData.SetRes does both itself.
    /// </summary>
    public void SetBentoNumber(int num) => Amount = num;

    public bool AddBento(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Add(num, reason, disEvent);

    public bool CostBento(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Cost(num, reason, disEvent);

    protected override WalletChangedEvent MakeEvent(int current, int change) => new FSBentoChangedEvent(current, change);
}
