/*
 * Supplies the Food Street's energy to the shared wallet rules, with save fields and config values
 * of its own. It therefore refills, runs out and becomes unlimited independently of the main
 * game's energy, though the base class applies the same rules to both.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>The energy of the Food Street.</summary>
public sealed class FSEnergyModel : EnergyWallet
{
    public override int MaxEnergy => Settings.FSMaxUserEnergy;

    protected override int Amount
    {
        get => Save.FsEnergy;
        set => Save.FsEnergy = value;
    }

    protected override long RefillClock
    {
        get => Save.FsLastAddEnergyTime;
        set => Save.FsLastAddEnergyTime = value;
    }

    /// <summary>
    /// In seconds, while RefillClock is in milliseconds; mixing the two would put the end far off.
    /// </summary>
    protected override long UnlimitedEnd
    {
        get => Save.FsUnlimitEnergyEndUTCTimeInSeconds;
        set => Save.FsUnlimitEnergyEndUTCTimeInSeconds = value;
    }

    protected override int RefillSeconds => Settings.FSEnergyRefillTime;

    protected override int RefillAmount => Settings.FSEnergyRefillAmount;

    public override int GemPrice => Settings.FSEnergyGemPrice;

    protected override (Item Energy, Item Unlimited)? Items => (Item.Fsenergy, Item.Fsenergyinfinite);

    /// <summary>
    /// The Ledger treats the refill reason as coming by itself, so a timed refill doesn't count as
    /// play.
    /// </summary>
    protected override (ItemChangeReason Refill, ItemChangeReason Purchase) Reasons =>
        (ItemChangeReason.TimeFsEnergy, ItemChangeReason.BuyFsEnergy);

    protected override WalletChangedEvent MakeEvent(bool isUnlimited, int current, int change) =>
        new FSEnergyChangedEvent(isUnlimited, current, change);
}
