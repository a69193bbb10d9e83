/*
 * Fits the common energy wallet to this event: limits, price and refill come from the activity's
 * config, the amount and the clocks from its save. Nothing is cached, so a new config counts from
 * the next read. Without a config the numbers read as 0 and writes are dropped.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The tickets for the trail. A level that is won gives its ticket back.</summary>
public sealed class NoDieChallengeEnergyModel : EnergyWallet
{
    /// <summary>None before the server has sent the event.</summary>
    public override int MaxEnergy => Config?.MaxUserEnergy ?? 0;

    public override int GemPrice => Config?.EnergyGemPrice ?? 0;

    /// <summary>A new table may allow fewer than the player has.</summary>
    protected override int Amount
    {
        get
        {
            if (Tickets is not { } tickets)
                return 0;
            // Reading also writes: with 7 saved and a new maximum of 5, the save itself becomes 5,
            // and a later rise of the maximum does not bring the 2 back.
            if (tickets.Energy > MaxEnergy)
                tickets.Energy = MaxEnergy;
            return tickets.Energy;
        }
        set => Tickets?.Energy = value;
    }

    protected override long RefillClock
    {
        get => Tickets?.LastAddEnergyTime ?? 0;
        set => Tickets?.LastAddEnergyTime = value;
    }

    protected override long UnlimitedEnd
    {
        get => Tickets?.UnlimitEnergyEndUTCTimeInSeconds ?? 0;
        set => Tickets?.UnlimitEnergyEndUTCTimeInSeconds = value;
    }

    protected override int RefillSeconds => Config?.EnergyRefillTime ?? 0;

    protected override int RefillAmount => Config?.EnergyRefillAmount ?? 0;

    protected override (Item Energy, Item Unlimited)? Items => null;

    protected override (ItemChangeReason Refill, ItemChangeReason Purchase) Reasons => (ItemChangeReason.TimeEnergy, ItemChangeReason.BuyEnergy);

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    private static NoDieChallengeConfig? Config => Trail.GetActivityConfig();

    /// <summary>
    /// The save is withheld until there is a config. Otherwise MaxEnergy would be 0 and the Amount
    /// getter would cut the saved tickets to 0.
    /// </summary>
    private static StorageCookNoDieChallengeActivity? Tickets => Config is null ? null : Trail.GetStorageActivityData();

    /// <summary>
    /// The event has no place for isUnlimited, so listeners can't tell the two kinds of change
    /// apart.
    /// </summary>
    protected override WalletChangedEvent MakeEvent(bool isUnlimited, int current, int change) => new NoDieChallengeEnergyChangedEvent(current, change);
}
