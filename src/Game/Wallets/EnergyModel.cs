/*
 * Supplies the main game's energy to the shared wallet rules: the save fields hold the state, the
 * global config the limits and prices. The base class does the refilling, paying and telling
 * through these overrides, so a changed value here takes effect there at once.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>The energy of the main game.</summary>
public sealed class EnergyModel : EnergyWallet
{
    public override int MaxEnergy => Settings.MaxUserEnergy;

    protected override int Amount
    {
        get => Save.Energy;
        set => Save.Energy = value;
    }

    protected override long RefillClock
    {
        get => Save.LastAddEnergyTime;
        set => Save.LastAddEnergyTime = value;
    }

    /// <summary>
    /// In seconds, while RefillClock is in milliseconds; the base class multiplies this one by 1000
    /// before comparing.
    /// </summary>
    protected override long UnlimitedEnd
    {
        get => Save.UnlimitEnergyEndUTCTimeInSeconds;
        set => Save.UnlimitEnergyEndUTCTimeInSeconds = value;
    }

    protected override int RefillSeconds => Settings.EnergyRefillTime;

    /// <summary>
    /// The base class divides by this while energy is below the maximum, so it must not be 0.
    /// </summary>
    protected override int RefillAmount => Settings.EnergyRefillAmount;

    public override int GemPrice => Settings.EnergyGemPrice;

    protected override (Item Energy, Item Unlimited)? Items => (Item.Energy, Item.EnergyInfinite);

    protected override (ItemChangeReason Refill, ItemChangeReason Purchase) Reasons =>
        (ItemChangeReason.TimeEnergy, ItemChangeReason.BuyEnergy);

    protected override WalletChangedEvent MakeEvent(bool isUnlimited, int current, int change) =>
        new EnergyChangedEvent(isUnlimited, current, change);
}
