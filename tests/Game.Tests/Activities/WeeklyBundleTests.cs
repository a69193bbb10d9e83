/*
 * Runs a sale of seven daily eggs through its life: unsold, bought, partly missed, and paid for
 * late. EventRounds.Tell gives the game a round whose end and rewards are counted in hours, the
 * clock lines of Play move the time on, and Eggs is then asked for its state and its gems. Nothing
 * is bought at a till: the tests hand OnDelivered the shop card and what Find returns for it.
 */
using Quillo.Game.Activities.WeeklyBundle;
using Quillo.Game.Data.Common;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Activities;

/// <summary>An egg a day, for a week.</summary>
public sealed class WeeklyBundleTests : HomeTest
{
    private const int Day = 24 * 3600;

    private static WeeklyBundleActivityModel Eggs => Manager<WeeklyBundleActivityModel>.Instance;

    [Fact]
    public void A_sale_that_ends_before_the_players_eyes_closes_and_says_so()
    {
        Play("reach 2011");
        EventRounds.Tell("WeeklyBundle", end: 1, rewards: 24);
        // The sale ends after one hour, 3600 seconds, so +3601 carries the open window just past
        // it.
        Play("open WeeklyBundle/WeeklyBundleMainUI own\nuntil WeeklyBundleMainUI/Root/ButtonGroup/BuyButton\nwait 30\nclock +3601\ngone WeeklyBundleMainUI\nuntil Notice");
    }

    [Fact]
    public void Each_day_has_its_egg_and_a_missed_one_is_gone()
    {
        Play("reach 2011");
        EventRounds.Tell("WeeklyBundle", end: 72, rewards: 24 * 9);
        Assert.Equal((0, true), (Eggs.Receive(), Eggs.IsActivityOpened));
        var card = Manager<GameConfigManager>.Instance.GetShopConfig(Eggs.Offer!.ShopId);
        Eggs.OnDelivered(card, Eggs.Find(card, "")!);
        var reminder = Eggs.Popups["CheckWeeklyEgg"];
        Assert.Equal([true, false], [reminder.TryOpen(static () => { }).IsOpened, reminder.TryOpen(static () => { }).IsOpened]);
        Assert.False(Eggs.CheckActivityNoticePop(closed: null));
        var before = Manager<DiamondModel>.Instance.DiamondNumber;
        Assert.Equal([60, 0], [Eggs.Receive(), Eggs.Receive()]);

        // Two days on is day 3: egg 1 was received, egg 2 was never opened.
        Play($"clock +{2 * Day}");
        Assert.Equal([DayState.Finished, DayState.Missed, DayState.Today, DayState.Tomorrow, DayState.Locked], Enumerable.Range(1, 5).Select(Eggs.StateOf));
        Assert.Equal(80, Eggs.Receive());

        // The sale has ended; whoever has bought the eggs still opens them.
        Play($"clock +{4 * Day}");
        // The tuple is read from left to right: the activity is open before the seventh egg is
        // taken and closed after it, though only 144 of the 216 hours have gone.
        Assert.Equal((true, 200), (Eggs.IsActivityOpened, Eggs.Receive()));
        Assert.Equal((false, 340), (Eggs.IsActivityOpened, Manager<DiamondModel>.Instance.DiamondNumber - before));
    }

    /// <summary>The game was closed before the till had answered, say.</summary>
    [Fact]
    public void A_payment_that_arrives_after_the_sale_still_brings_all_eggs()
    {
        Play("reach 2011");
        EventRounds.Tell("WeeklyBundle", end: 1, rewards: 24 * 7);
        Play($"clock +{2 * Day}");
        // Read before the delivery, which itself opens the eggs that have no day left.
        var before = Manager<DiamondModel>.Instance.DiamondNumber;
        var card = Manager<GameConfigManager>.Instance.GetShopConfig(Eggs.Offer!.ShopId);
        Eggs.OnDelivered(card, Eggs.Find(card, "")!);

        // Those whose days the round no longer has are opened at once, and nobody promises seven more.
        Play("until shopPurchase\ngone notice\nwait 60\nkey Escape\ngone shopPurchase");
        // Payment came at hour 48 of 168, which leaves five days for seven eggs.
        for (var day = 1; day <= WeeklyBundleActivityModel.Days; day++)
        {
            Eggs.Receive();
            Play($"clock +{Day}");
        }

        Assert.Equal(Enumerable.Range(1, WeeklyBundleActivityModel.Days).Sum(Eggs.GemsOf), Manager<DiamondModel>.Instance.DiamondNumber - before);
    }
}
