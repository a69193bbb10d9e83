/*
 * Follows the piggy bank through its rounds: which banks a player gets, how they fill, how a
 * payment breaks one, and how the old man takes his leave. Tests tell a round with
 * EventRounds.Tell, set Piggy.Data directly to reach a certain filling, and then either call the
 * model or play a script through the windows. A payment goes through Find, which fixes the gems,
 * and then OnDelivered, which moves on to the next bank. Time matters throughout, since a bank has
 * its own life span, a round has an end, and after that end a full bank can still be cracked for a
 * while.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Text;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Store;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Activities;

/// <summary>How the piggy bank fills, runs out of time, and breaks.</summary>
public sealed class PiggyBankTests : HomeTest
{
    private static PiggyBankActivityModel Piggy => Manager<PiggyBankActivityModel>.Instance;

    /// <summary>
    /// The payment history in the save, from which the banks of a round are chosen.
    /// </summary>
    private static StorageCommon Payer => Manager<StorageManager>.Instance.GetStorage<StorageCommon>();

    /// <summary>Nothing opens by itself any more.</summary>
    public PiggyBankTests() => Play("wait 90\nreach 2011");

    /// <summary>
    /// The columns are the cents paid so far, the number of payments, and the ids of the banks in
    /// the chain. Somebody who has paid nothing gets two banks, and the highest sum here drops the
    /// first bank.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "1 2")]
    [InlineData(300, 2, "1 2 3")]
    [InlineData(600, 1, "1 2 3")]
    [InlineData(2000, 1, "2 3")]
    public void Payments_decide_which_banks_a_player_gets_for_the_whole_round(int cents, int payments, string expected)
    {
        (Payer.RevenueUSDCents, Payer.RevenueCount) = ((ulong)cents, (uint)payments);
        // Somebody who has never paid has no payment time either; the others paid one second ago.
        // This has to be in place before the round is told.
        Payer.LastRevenueTime = cents == 0 ? 0 : (ulong)Stage.Time.UtcMilliseconds - 1000;
        EventRounds.Tell("PiggyBank");
        var banks = Manager<PiggyBankActivityConfigManager>.Instance;
        Assert.Equal(expected, string.Join(' ', banks.GetIds(Piggy.StorageKey)));

        // The choice stays with the round: even with far more money paid and the user group reset,
        // the same storage key gives the same banks.
        Payer.RevenueUSDCents = 100_000;
        banks.ResetUserGroup();
        Assert.Equal(expected, string.Join(' ', banks.GetIds(Piggy.StorageKey)));
    }

    [Fact]
    public void A_chain_that_leads_back_ends_and_ten_comes_before_two()
    {
        EventRounds.Tell("PiggyBank");
        var banks = Manager<PiggyBankActivityConfigManager>.Instance;
        // Row 1 leads to 11 and row 11 back to 1, so following NextPiggyId without a memory of
        // visited rows would never end. The two rows name banks 2 and 10; bank 3 is in no row and
        // stays out.
        banks.InitConfigs("""
            {
              "piggylist": [{ "Id": 1, "PiggyConfigId": 2, "NextPiggyId": 11 }, { "Id": 11, "PiggyConfigId": 10, "NextPiggyId": 1 }],
              "activityconfig": [{ "Id": "2" }, { "Id": "10" }, { "Id": "3" }]
            }
            """);
        // The ids are texts and sorted as such, so "10" stands before "2".
        Assert.Equal(["10", "2"], banks.GetIds(Piggy.StorageKey));
    }

    [Fact]
    public void It_fills_up_to_its_cap_and_starts_anew_when_its_time_is_over()
    {
        // The round ends far in the future, so that what runs out below is the bank's own time.
        EventRounds.Tell("PiggyBank", end: 24 * 30);
        Assert.Equal(20, Piggy.GiveFreeDiamond());
        // The free gems are given once; the second call adds nothing and says so with 0.
        Assert.Equal(0, Piggy.GiveFreeDiamond());
        Assert.InRange(Piggy.AddRandomDiamondData(1011), 9, 18);
        Assert.False(Piggy.CanCrack);
        // Three gems below the cap. A win at this level brings at least 9, as checked above, so
        // only the 3 that still fit are added and returned.
        Piggy.Data.DiamondData = Piggy.Bank.RewardUp - 3;
        Assert.Equal(3, Piggy.AddRandomDiamondData(1011));
        Assert.True(Piggy.IsFull);

        Play($"clock +{(Piggy.Bank.LiveTime + 1)}");
        // One second past its life the bank reports a negative time left, and it stays so until
        // RefreshNowPiggyBank puts a new one in its place.
        Assert.True(Piggy.GetOneDataEndTime() < 0);
        Piggy.RefreshNowPiggyBank();
        Assert.Equal((20, true), (Piggy.Data.DiamondData, Piggy.GetOneDataEndTime() > 0));
    }

    /// <summary>
    /// A bank that holds 150 pays just that, while one with only 50 pays 300.
    /// </summary>
    [Theory]
    [InlineData(150, 150)]
    [InlineData(50, 300)]
    public void Whoever_has_paid_gets_its_gems_and_the_next_bank(int held, int expected)
    {
        EventRounds.Tell("PiggyBank");
        EmptyPockets();
        Piggy.Data.DiamondData = held;
        var product = Piggy.Bank.GetShopConfig();
        var pack = Piggy.Find(product, "")!;
        Assert.Equal([(101, expected)], pack.Rewards);
        // The shop has to show the same number that the payment brings, also where that is more
        // than the bank holds.
        Assert.Equal(expected, StoreUIModel.GemsOf(product));
        Piggy.OnDelivered(product, pack);
        Assert.Equal("2", Piggy.Bank.Id);
        Play("until PiggyBankReward\nwait 160\ntap PiggyBankReward/Root\ngone PiggyBankReward");
    }

    /// <summary>The game may have ended at the till, and the player comes back weeks later.</summary>
    [Fact]
    public void A_payment_that_arrives_in_the_next_round_brings_what_was_in_him_and_leaves_the_new_one_alone()
    {
        EventRounds.Tell("PiggyBank");
        Piggy.Data.DiamondData = 250;
        var product = Piggy.Bank.GetShopConfig();
        // The promise keeps the 250 gems of this moment, so it must be written before the round
        // and the filling change.
        var promise = Piggy.Find(product, "")!.Write();
        EventRounds.Tell("PiggyBank", "b");
        Piggy.Data.DiamondData = 130;
        var pack = Piggy.Find(product, promise)!;
        Assert.Equal([(101, 250)], pack.Rewards);
        Piggy.OnDelivered(product, pack);
        // The new round's bank is neither emptied nor moved on to bank 2. The payment is shown in
        // the general purchase window instead of the piggy bank's own.
        Assert.Equal(("1", 130), (Piggy.Bank.Id, Piggy.Data.DiamondData));
        Play("until shopPurchase\nwait 60\nkey Escape\ngone shopPurchase");
    }

    /// <summary>He was let go since, or another computer has brought its own; or more levels were won.</summary>
    [Theory]
    [InlineData("a", 130, 250)]
    [InlineData("a", 270, 270)]
    [InlineData("b", 130, 250)]
    [InlineData("b", 270, 270)]
    public void A_late_payment_brings_no_less_than_was_in_him(string round, int left, int expected)
    {
        EventRounds.Tell("PiggyBank");
        Piggy.Data.DiamondData = 250;
        var product = Piggy.Bank.GetShopConfig();
        var promise = Piggy.Find(product, "")!.Write();
        // Set before the round is told again, so it changes the bank that the promise was made
        // for. The larger number wins: a promise of 250 against 130 left gives 250, against 270
        // gives 270, and it makes no difference which round is running.
        Piggy.Data.DiamondData = left;
        EventRounds.Tell("PiggyBank", round);
        Assert.Equal([(101, expected)], Piggy.Find(product, promise)!.Rewards);
    }

    /// <summary>"Later" means another day.</summary>
    [Fact]
    public void Whoever_has_tapped_him_today_has_heard_of_him()
    {
        EventRounds.Tell("PiggyBank");
        // The same name serves as the step's name and as its key in Popups, so the step looks at
        // the same record that the tap below writes.
        var offer = new PopStep("CheckAutoOpenPiggyBank", PopKind.Offer, Piggy.Popups["CheckAutoOpenPiggyBank"]);
        Assert.True(offer.IsNew);
        Play("until PiggyBankButton 300\nwait 60\ntap PiggyBankButton\nuntil PiggyBankMainUI");
        Assert.Equal((false, true), (offer.IsNew, offer.WasToldTodayOrYesterday));
    }

    [Fact]
    public void In_his_last_days_he_can_be_cracked_until_he_goes_home()
    {
        BeginLastDays();
        Piggy.OpenMain(isAuto: false);
        Play("wait 180");
        // The round itself has ended, so the timer shows a text instead of the time left, though
        // the bank can still be cracked.
        Assert.Equal("&key.UI_common_ended", new ObjectFinder(Stage).FindShown("PiggyBankMainUI/Root/Timer/Text")!.Get<Label>()!.Term);
        // When the time for rewards runs out as well, the open window has to close by itself and
        // hand over to the farewell.
        Play($"clock +{47 * 3600}\ngone PiggyBankMainUI\nuntil PiggyBankLead");
        Assert.Equal("&key.UI_piggybank_finishtalk1", Said().Term);
    }

    [Fact]
    public void In_his_last_days_he_goes_home_only_when_he_is_let_go_twice()
    {
        const string LetGo = "tap PiggyBankWarning/Root/ButtonObject/CancelButton\nuntil PiggyBankLead\nwait 60";
        BeginLastDays();
        Piggy.OpenMain(isAuto: false);
        // Escape on the warning takes the player back to the bank, and leaving from there is not
        // letting him go: the rewards stay open.
        Play("wait 60\ntap PiggyBankMainUI/Root/Close\nuntil PiggyBankWarning\nwait 60\nkey Escape\ngone PiggyBankWarning\nkey Escape\ngone PiggyBankMainUI");
        Assert.True(Piggy.IsActivityInReward);
        Piggy.OpenMain(isAuto: false);
        Play("wait 60\ntap PiggyBankMainUI/Root/Close\nuntil PiggyBankWarning\nwait 60\n" + LetGo);
        // The first refusal is answered with another talk and changes nothing yet. The warning
        // then comes again, and only the second refusal ends the time for rewards.
        Assert.Equal(("&key.UI_piggybank_finishtalk2", true), (Said().Term, Piggy.IsActivityInReward));
        Play("tap PiggyBankLead/Root\ngone PiggyBankLead\nwait 60\n" + LetGo);
        Assert.Equal(("&key.UI_piggybank_finishtalk1", false), (Said().Term, Piggy.IsActivityInReward));
        Assert.DoesNotContain(Windows.Stack, static window => window is PiggyBankMainUIController);
    }

    /// <summary>The player sees his time run out, and then sets the clock right.</summary>
    [Fact]
    public void A_clock_that_was_ahead_sends_him_home_only_for_the_moment()
    {
        EventRounds.Tell("PiggyBank", rewards: 47);
        (Piggy.Data.OldManOpenState, Piggy.Data.DiamondData) = (true, Piggy.Bank.RewardDown);
        Piggy.OpenMain(isAuto: false);
        Play("until ButtonGroup/LaterButton\nclock +7200\ngone ButtonGroup/LaterButton\nuntil PiggyBankMainUI");
        // First 2 hours and then 47 hours are added, and exactly those 49 are taken back. The
        // farewell shown meanwhile must not have closed the round for good.
        Play($"clock +{47 * 3600}\ngone PiggyBankMainUI\nuntil PiggyBankLead\nclock -{49 * 3600}");
        Assert.True(Piggy.IsActivityOpened);
    }

    [Fact]
    public void The_cook_introduces_him_in_each_round()
    {
        // The second pass shows that the introduction is remembered by round: round b tells it
        // from the start, though it was heard in full in round a.
        foreach (var round in new[] { "a", "b" })
        {
            EventRounds.Tell("PiggyBank", round);
            Assert.True(Piggy.CheckActivityNoticePop(closed: null));
            Play("until PiggyBankLead\nwait 60");
            Assert.Equal("&key.UI_piggybank_talk1", Said().Term);
            // Two taps end the first talk and open the bank's window, over which the cook speaks
            // once more.
            Play("tap PiggyBankLead/Root\nwait 30\ntap PiggyBankLead/Root\nuntil PiggyBankMainUI\nuntil PiggyBankLead\nwait 60");
            Assert.Equal("&key.UI_piggybank_talk3", Said().Term);
            Play("tap PiggyBankLead/Root\nwait 30\ntap PiggyBankLead/Root\ngone PiggyBankLead\nwait 90\ntap PiggyBankMainUI/Root/Close\ngone PiggyBankMainUI");
            Assert.Equal(Piggy.Bank.RewardBegin, Piggy.Data.DiamondData);
        }
    }

    /// <summary>His round ends while he is full.</summary>
    private void BeginLastDays()
    {
        EventRounds.Tell("PiggyBank", rewards: 47);
        (Piggy.Data.OldManOpenState, Piggy.Data.DiamondData) = (true, Piggy.Bank.RewardUp);
        // Two hours carry the clock past the end of the round but not past its 47 hours for
        // rewards.
        Play("clock +7200\nwait 60");
    }

    /// <summary>
    /// Fails if the dialog is not on screen, so callers wait for PiggyBankLead first.
    /// </summary>
    private Label Said() => new ObjectFinder(Stage).FindShown("PiggyBankLead/Root/Dialog/DescriptionText")!.Get<Label>()!;

    [Fact]
    public void The_event_ends_behind_the_last_bank_and_can_be_cracked_for_some_days_after_its_end()
    {
        EventRounds.Tell("PiggyBank", rewards: 47);
        Piggy.Data.DiamondData = 130;
        Play("clock +7200");
        Assert.Equal((false, true), (Piggy.IsActivityOpened, Piggy.IsActivityInReward));
        // Cracked after the end of the round, the bank is the last one: the time for rewards
        // closes and no next bank opens.
        Piggy.OnDelivered(Piggy.Bank.GetShopConfig(), Piggy.Find(Piggy.Bank.GetShopConfig(), "")!);
        Assert.False(Piggy.IsActivityInReward);

        EventRounds.Tell("PiggyBank", "b");
        // Within a running round the first payment only leads to the second bank. The second
        // payment uses that up, and the event closes before its time.
        Piggy.OnDelivered(Piggy.Bank.GetShopConfig(), Piggy.Find(Piggy.Bank.GetShopConfig(), "")!);
        Assert.True(Piggy.IsActivityOpened);
        Piggy.OnDelivered(Piggy.Bank.GetShopConfig(), Piggy.Find(Piggy.Bank.GetShopConfig(), "")!);
        Assert.False(Piggy.IsActivityOpened);
    }
}
