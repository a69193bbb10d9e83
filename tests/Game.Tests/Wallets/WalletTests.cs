/*
 * Checks the wallets for coins, gems, energy, stars and keys by what they hold and by what they
 * tell others. The constructor writes the tables and loads them, sets the clock to a fixed moment
 * and starts listening, so each test begins with the same rules and empty lists. A test then
 * changes a wallet, lets Host take a step and compares three records: events for displays, booked
 * events, and the changes in the analytics log. Time is moved by shifting the clock of the stage,
 * after which a step lets energy catch up.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Systems;
using Quillo.Game.UI.Effects;
using Quillo.Game.Wallets;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.Wallets;

public sealed class WalletTests : GameTest
{
    private static readonly ItemChangeReasonArgs Reason = new(ItemChangeReason.PassLevel, "1011");

    /// <summary>
    /// Holds what displays hear of coins, gems and energy; no listener is added for stars or keys.
    /// </summary>
    private readonly List<WalletChangedEvent> _told = [];
    private readonly List<WalletBookedEvent> _booked = [];

    public WalletTests()
    {
        // The numbers in the energy tests follow from this row: at most 5, one more every 1800
        // seconds, and 20 gems for a refill. It must be written before InitConfigs runs.
        Write(new GameTables
        {
            GlobalConfigs = [new GlobalConfig { MaxUserEnergy = 5, EnergyRefillTime = 1800, EnergyRefillAmount = 1, EnergyGemPrice = 20 }],
        });
        Manager<GameConfigManager>.Instance.InitConfigs();
        Stage.Time.StartWallClockAt(new DateTimeOffset(2026, 5, 1, 9, 0, 0, TimeSpan.Zero));
        foreach (var type in new[] { CoinChangedEvent.EventType, DiamondChangedEventd.EventType, EnergyChangedEvent.EventType })
            Manager<EventDispatcher>.Instance.AddEventListener(type, raised => _told.Add((WalletChangedEvent)raised));
        Manager<EventDispatcher>.Instance.AddEventListener(WalletBookedEvent.EventType, raised => _booked.Add((WalletBookedEvent)raised));
    }

    private static IReadOnlyCollection<ItemChange> Reported => Manager<GameEventLog>.Instance.ItemChanges;

    private static EnergyModel Energy => Manager<EnergyModel>.Instance;

    [Fact]
    public void Gems_are_added_and_paid_with_a_word_to_displays_and_to_analytics()
    {
        var gems = Manager<DiamondModel>.Instance;
        // Adding 0 is refused and leaves no trace in any record.
        Assert.False(gems.AddDiamond(0, Reason));
        Assert.True(gems.AddDiamond(30, Reason, disEvent: true, new BIIAPExtra { ProductId = "gems_1" }));
        // Without disEvent the displays hear nothing, but the change is still booked and reported.
        // That is why the displays get two entries and the other records three.
        Assert.True(gems.AddDiamond(10, Reason, disEvent: false));
        // With 40 held, 41 cannot be paid, and a refused payment is not recorded.
        Assert.False(gems.CostDiamond(41, Reason));
        Assert.True(gems.CostDiamond(15, Reason));
        Host.Step();

        Assert.Equal(25, gems.DiamondNumber);
        Assert.Equal([(30, 30), (25, -15)], _told.Select(told => (told.CurrentNumber, told.ChangedNumber)));
        Assert.Equal([(30, 30), (10, 40), (-15, 25)], _booked.Select(booked => (booked.Change, booked.Amount)));
        Assert.Equal([(30, 30), (10, 40), (-15, 25)], Reported.Select(change => (change.Amount, change.Current)));
        Assert.Equal(("gems_1", 30), Manager<GameEventLog>.Instance.Purchases.Select(bought => (bought.ProductId, bought.Amount)).Single());
    }

    /// <summary>Whoever counts what players earn or spend needs nothing else.</summary>
    [Fact]
    public void Each_change_of_anything_that_the_player_holds_is_booked_once()
    {
        new UserData().ToGlobal();
        Manager<CoinModel>.Instance.AddCoin(50, Reason);
        Manager<CoinModel>.Instance.CostCoin(20, Reason);
        Manager<StarModel>.Instance.AddStar(3, Reason);
        Energy.AddEnergy(4, Reason);
        Energy.CostEnergy(1, Reason);
        Manager<KeyModel>.Instance.AddKey(2, Reason);
        Manager<KeyModel>.Instance.CostKey(1, Reason);
        // SetRes takes the new total, and what is booked is the difference: stars go from 3 to 1
        // as -2, coins from 30 to 5 as -25. The second 5 changes nothing and is not booked.
        foreach (var (id, count) in new[] { (ResourceId.Star, 1), (ResourceId.Coin, 5), (ResourceId.Coin, 5) })
            GlobalSystem<UserData>.Instance.SetRes((int)id, count, Reason);
        Host.Step();
        Assert.Equal(
            [(Item.Coin, 50), (Item.Coin, -20), (Item.Star, 3), (Item.Energy, 4), (Item.Energy, -1), (Item.Key, 2), (Item.Key, -1), (Item.Star, -2), (Item.Coin, -25)],
            _booked.Select(static booked => (booked.Item, booked.Change)));
    }

    [Fact]
    public void Gems_of_an_old_save_are_taken_over_once()
    {
        var save = Save<StorageCook>();
        save.Diamond = 25;
        Assert.Equal(25, Manager<DiamondModel>.Instance.DiamondNumber);
        // The old field counts only until the gems are first read; a later change to it has no
        // effect.
        save.Diamond = 99;
        Assert.Equal(25, Manager<DiamondModel>.Instance.DiamondNumber);
    }

    [Fact]
    public void Coins_never_fall_below_0_and_always_say_what_happened()
    {
        var coins = Manager<CoinModel>.Instance;
        coins.AddCoin(3, Reason);
        // Taking 5 from 3 stops at 0. Displays hear the -3 that really happened, while analytics
        // gets the -5 that was asked for.
        coins.AddCoin(-5, Reason);
        Assert.False(coins.CostCoin(1, Reason));
        Host.Step();
        Assert.Equal([(3, 3), (0, -3)], _told.Select(told => (told.CurrentNumber, told.ChangedNumber)));
        Assert.Equal([3L, -5L], Reported.Select(change => change.Amount));
    }

    [Theory]
    [InlineData(2, 4000, 4, 400)]
    [InlineData(4, 5400, 5, 0)]
    [InlineData(7, 9000, 7, 9000)]
    [InlineData(4, 1700, 4, 1700)]
    public void Energy_refills_in_whole_periods_up_to_the_maximum(int before, int secondsAgo, int after, int secondsOfNextPeriod)
    {
        // In 4000 seconds two periods of 1800 fit, so 2 becomes 4 and 400 seconds count towards
        // the next. From 4, one period reaches the maximum and the rest of the 5400 seconds is
        // dropped. At 7, above the maximum, neither the energy nor the saved time changes.
        var save = Save<StorageCook>();
        save.Energy = before;
        save.LastAddEnergyTime = Stage.Time.UtcMilliseconds - secondsAgo * 1000L;
        // Reading alone does not refill; that happens in the step.
        Assert.Equal(before, Energy.EnergyNumber);
        Host.Step();
        Assert.Equal(after, Energy.EnergyNumber);
        Assert.InRange((Stage.Time.UtcMilliseconds - save.LastAddEnergyTime) / 1000d, secondsOfNextPeriod, secondsOfNextPeriod + 0.1);
    }

    [Fact]
    public void The_first_refill_comes_a_period_after_energy_fell_below_the_maximum()
    {
        // Starts above the maximum, where no refill is running. Paying 3 leaves 4, so the full
        // period of 1,800,000 milliseconds begins with that payment.
        Energy.SetEnergy(7);
        Energy.CostEnergy(3, Reason);
        Assert.Equal(1_800_000, Energy.LeftAutoAddEnergyTime);
        Stage.Time.Shift += TimeSpan.FromMinutes(30);
        Host.Step();
        Assert.Equal(5, Energy.EnergyNumber);
    }

    /// <summary>However the clock was set, the next refill takes no longer than any other.</summary>
    [Theory]
    [InlineData("two days away", 2880, 5, 1800)]
    [InlineData("over the night in which summer time begins", 90, 4, 1800)]
    [InlineData("a clock that is set back", -120, 1, 1800)]
    [InlineData("a clock that was a year ahead", -525_600, 1, 1800)]
    public void Energy_keeps_to_the_clock_of_the_whole_world(string trick, int minutes, int energy, int secondsToNext)
    {
        // The text only names the case; nothing else depends on it.
        Assert.NotEmpty(trick);
        // Half an hour before clocks in Central Europe jump from 2 to 3. The 90 minutes that
        // really pass hold three periods, so 1 becomes 4; by the local clock they would look like
        // 150 minutes and fill energy to 5.
        Stage.Time.StartWallClockAt(new DateTimeOffset(2026, 3, 29, 1, 30, 0, TimeSpan.FromHours(1)));
        Energy.SetEnergy(5);
        Energy.CostEnergy(4, Reason);
        Stage.Time.Shift += TimeSpan.FromMinutes(minutes);
        Host.Step();
        Assert.Equal(energy, Energy.EnergyNumber);
        // For a clock set back, the wait must be one period and not one period plus the time it
        // was set back.
        Assert.InRange(Energy.LeftAutoAddEnergyTime / 1000d, secondsToNext - 0.1, secondsToNext);
    }

    [Fact]
    public void Unlimited_energy_costs_nothing_and_its_start_and_end_are_told()
    {
        Energy.SetEnergy(2);
        Host.Step();
        // Drops what setting the energy to 2 has told, so that only the start and end of the
        // unlimited time are compared.
        _told.Clear();
        Energy.SetEnergyUnlimitedTime(600_000, Reason);
        // A second grant is added to the first: 600,000 + 3,600,000 = 4,200,000 milliseconds, and
        // it is not told as another start.
        Energy.SetEnergyUnlimitedTime(3_600_000, Reason);
        Assert.InRange(Energy.EnergyUnlimitedLeftTime, 4_199_000, 4_200_000);
        // Far more than the 2 that are held, yet it succeeds and takes nothing.
        Assert.True(Energy.CostEnergy(9, Reason));
        Host.Run(2);
        Stage.Time.Shift += TimeSpan.FromHours(2);
        Host.Run(2);
        Assert.Equal([true, false], _told.Cast<EnergyChangedEvent>().Select(told => told.IsEnergyUnlimited));
        Assert.Equal(2, Energy.EnergyNumber);
    }

    [Fact]
    public void Unlimited_energy_shows_when_it_has_landed()
    {
        Energy.SetEnergyUnlimitedTime(600_000, Reason);
        var counters = Manager<RewardCounters>.Instance;
        // The counter takes seconds where the wallet takes milliseconds. Energy is already
        // unlimited, but the time for displays stays 0 until LetGo is called.
        counters.HoldBack(RewardType.InfinityEnergy, 600);
        Assert.Equal((true, 0), (Energy.IsEnergyUnlimited, Energy.EnergyUnlimitedLeftShowTime));
        counters.LetGo(RewardType.InfinityEnergy, 600);
        Assert.Equal(Energy.EnergyUnlimitedLeftTime, Energy.EnergyUnlimitedLeftShowTime);
    }

    [Fact]
    public void Gems_buy_all_energy_that_is_missing()
    {
        Energy.SetEnergy(2);
        Assert.False(Energy.BuyEnergyWithDiamond());
        Manager<DiamondModel>.Instance.SetDiamondNumber(50);
        Assert.True(Energy.BuyEnergyWithDiamond());
        // The price is for the whole refill: three missing points cost 20 gems together, not 60.
        // At the maximum the purchase is refused although 30 gems are left.
        Assert.Equal((5, 30), (Energy.EnergyNumber, Manager<DiamondModel>.Instance.DiamondNumber));
        Assert.False(Energy.BuyEnergyWithDiamond());
    }
}
