/*
 * Moves the player through chosen clock times and checks what the daily rewards pay. A test
 * reaches a level by script, sets the time with SetClock and collects through TakeGift, Bake or
 * FinishTasks, which assert side conditions of their own and return what came. The models are
 * reached through shared managers and keep their state in the save, so a claim made at one look
 * still counts at the next, and the order of looks matters. The tests of tasks and achievements
 * raise game events through Tell instead and then read the counters.
 */
using System.Globalization;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.DailyBonus;
using Quillo.Game.Activities.DailyTasks;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Events;
using Quillo.Game.Gallery;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Effects;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Activities;

/// <summary>What brings players back every day: gifts, tasks, the cupcake machine and achievements.</summary>
public sealed class DailyTests : HomeTest
{
    /// <summary>
    /// The boost id under which the machine's stock is kept: Bake adds and uses this boost and
    /// finds the change in Machine.Stock.
    /// </summary>
    private const int Cupcakes = 6;

    private static DailyBonusModel Gifts => Manager<DailyBonusModel>.Instance;

    private static DailyTaskModel Tasks => Manager<DailyTaskModel>.Instance;

    private static HourlyBonusModel Machine => Manager<HourlyBonusModel>.Instance;

    private static AchievementModel Awards => Manager<AchievementModel>.Instance;

    /// <summary>
    /// The live record that the models work on. Tests write into it to set up an earlier state, and
    /// read task progress from it.
    /// </summary>
    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static int Gems => Manager<DiamondModel>.Instance.DiamondNumber;

    /// <summary>
    /// The player takes all there is, twice, at each look at the game. All clocks show what the player's own one shows, with
    /// its distance from UTC.
    /// </summary>
    [Fact]
    public void Ten_days_with_a_gap_a_flight_winter_time_and_a_wrong_clock_pay_everything_once()
    {
        Play("reach 2011");
        EmptyPockets();
        (string Clock, int Gift, bool Bakes, bool NewTasks)[] looks =
        [
            ("2026-10-20T09:00+02:00", 1, true, true),
            ("2026-10-20T12:59+02:00", 0, false, false),
            ("2026-10-20T21:30+02:00", 0, true, true),
            ("2026-10-21T08:00+02:00", 2, true, false),

            // The 22nd is left out, and the week begins anew.
            ("2026-10-23T09:00+02:00", 1, true, true),

            // On the other side of the world it is later, but no more time has passed.
            ("2026-10-23T19:00+09:00", 0, false, false),
            ("2026-10-24T20:00+09:00", 2, true, true),

            // The hour from two to three comes twice in this night.
            ("2026-10-25T02:30+02:00", 3, true, true),
            ("2026-10-25T02:30+01:00", 0, false, false),
            ("2026-10-26T09:00+01:00", 4, true, true),

            // The clock is set back by a day, and then put right.
            ("2026-10-25T09:30+01:00", 0, false, false),
            ("2026-10-26T10:00+01:00", 0, false, false),
            ("2026-10-27T09:00+01:00", 5, true, true),
            ("2026-10-28T09:00+01:00", 6, true, true),
            ("2026-10-29T09:00+01:00", 7, true, true),

            // The clock shows the wrong year for a moment: that day has had its gift, and the next one is the eighth in a row.
            ("2027-10-29T10:00+01:00", 1, true, true),
            ("2026-10-30T09:00+01:00", 0, false, false),
            ("2026-10-31T09:00+01:00", 1, true, true),
            ("2026-11-01T09:00+01:00", 2, true, true),
        ];
        foreach (var (clock, gift, bakes, newTasks) in looks)
        {
            SetClock(clock);
            // Tasks whose time is over are replaced here, so the call has to follow the clock and
            // precede FinishTasks. In the table the 12.5 hours from 09:00 to 21:30 bring new
            // tasks, and the 10.5 hours from there to 08:00 do not.
            Tasks.CheckData();
            // The clock stands in both tuples only so that a failed assertion names the look it
            // belongs to. A second take at the same look must bring nothing, as the first one was
            // recorded.
            Assert.Equal((clock, gift), (clock, TakeGift()));
            Assert.Equal((clock, 0), (clock, TakeGift()));
            Assert.Equal((clock, bakes), (clock, Bake()));
            Assert.Equal((clock, false), (clock, Bake()));
            Assert.Equal((clock, newTasks), (clock, FinishTasks()));
            Assert.Equal((clock, false), (clock, FinishTasks()));
        }

        // The third gift is one boost, or two for a video.
        SetClock("2026-11-02T09:00+01:00");
        // The gifts of 31 October and 1 November were the first and the second, so on 2 November
        // the third is due and the claim is accepted. The count is taken beforehand because
        // earlier gifts have added boosts too.
        var boosts = Manager<StoreUIModel>.Instance.BoostCount(1);
        Assert.True(Gifts.ClaimBonus(3, disEvent: true, ratio: 2));
        Assert.Equal(boosts + 2, Manager<StoreUIModel>.Instance.BoostCount(1));
    }

    /// <summary>The evening ends at a computer whose clock is a day behind, or somebody looks in where it is a day ahead.</summary>
    [Theory]
    [InlineData("2026-10-19T21:00+02:00")]
    [InlineData("2026-10-21T21:00+02:00", "2026-10-20T22:00+02:00")]
    public void A_row_of_days_goes_on_after_a_wrong_clock(params string[] looks)
    {
        Play("reach 2011");
        SetClock("2026-10-20T20:00+02:00");
        Assert.Equal(1, TakeGift());
        foreach (var look in looks)
        {
            SetClock(look);
            // This only asks whether a gift is waiting and takes none, so the row has to come
            // through it unchanged, whatever day the clock shows.
            Gifts.CheckIsHaveCanClaim();
        }

        // In the first case the clock still stands a day behind here, and the gift of the 20th
        // must count as taken even so.
        Assert.True(DailyBonusModel.IsTaken(1));
        SetClock("2026-10-21T20:00+02:00");
        Assert.Equal(2, TakeGift());
    }

    /// <summary>The row was broken, as the player has left out a day since.</summary>
    [Fact]
    public void Gifts_get_better_from_day_to_day_also_after_a_look_a_week_ahead()
    {
        Play("reach 2011");
        SetClock("2026-10-20T20:00+02:00");
        Assert.Equal(1, TakeGift());
        // A look seven days ahead, without a claim. Were it remembered as the latest day, the
        // evenings of the 22nd to the 24th would lie in the past and bring nothing.
        SetClock("2026-10-27T20:00+01:00");
        Gifts.CheckIsHaveCanClaim();
        string[] evenings = ["2026-10-22T20:00+02:00", "2026-10-23T20:00+02:00", "2026-10-24T20:00+02:00"];
        // Select runs while Assert.Equal reads it, one evening after the other, so the clock is
        // set just before its own claim. The 21st was left out, hence the row starts at 1.
        Assert.Equal([1, 2, 3], evenings.Select(evening =>
        {
            SetClock(evening);
            return TakeGift();
        }));
    }

    /// <summary>In the evening of New York, the next day has begun in London already.</summary>
    [Fact]
    public void A_row_of_evenings_brings_a_gift_each_day_wherever_the_player_lives()
    {
        Play("reach 2011");
        // In UTC these evenings fall on the 10th, 11th, 12th, 12th and 14th: 19:30 in New York is
        // 00:30 of the next day there, but 18:00 is still 23:00. Counted by UTC days, the fourth
        // evening would get nothing and the fifth would break the row.
        string[] evenings = ["2027-01-09T19:30-05:00", "2027-01-10T19:30-05:00", "2027-01-11T19:30-05:00", "2027-01-12T18:00-05:00", "2027-01-13T19:30-05:00"];
        Assert.Equal([1, 2, 3, 4, 5], evenings.Select(evening =>
        {
            SetClock(evening);
            return TakeGift();
        }));
    }

    /// <summary>Earlier versions wrote down days as they change in UTC.</summary>
    [Theory]
    [InlineData("2026-01-10T19:30-05:00", "2026-01-10T21:00-05:00", 0)]
    [InlineData("2026-01-10T19:30-05:00", "2026-01-11T19:30-05:00", 4)]
    [InlineData("2026-01-10T18:00-05:00", "2026-01-11T19:30-05:00", 4)]
    [InlineData("2026-01-10T19:30-05:00", "2026-01-13T18:00-05:00", 1)]
    [InlineData("2026-01-10T20:00+09:00", "2026-01-10T21:00+09:00", 0)]
    [InlineData("2026-01-10T20:00+09:00", "2026-01-11T20:00+09:00", 4)]
    [InlineData("2026-01-10T08:00+09:00", "2026-01-11T20:00+09:00", 4)]
    [InlineData("2026-01-10T20:00+00:00", "2026-01-11T20:00+00:00", 4)]
    public void A_row_of_days_from_an_earlier_version_goes_on(string last, string next, int gift)
    {
        Play("reach 2011");
        // Stores the number of the UTC day, whole days since 1970. 19:30-05:00 on 10 January is
        // 00:30 UTC on the 11th and gives 20464, a day more than the player's own calendar says.
        // 08:00+09:00 gives the 9th instead, so the next evening lies two UTC days later and must
        // still continue the row.
        Save.LastLoginDay = Save.LastClaimDailyBonusDay = (int)(DateTimeOffset.Parse(last, CultureInfo.InvariantCulture).ToUnixTimeSeconds() / 86_400);
        // Three days in a row are on record, so 4 is the gift when the row goes on, 1 when it was
        // broken and 0 when the day has had its gift.
        Save.ConsecutiveLoginDays = 3;
        CookingDataUtils.SetStorageExtensionData("DailyBonusDays", "");
        SetClock(next);
        Assert.Equal(gift, TakeGift());
    }

    /// <summary>
    /// Progress is fed by hand into four known tasks, then the clock passes their end with one of
    /// them finished but not collected.
    /// </summary>
    [Fact]
    public void Tasks_count_what_is_cooked_and_pay_players_who_did_not_come_back_in_time()
    {
        Play("""
            reach 2011
            wait 70
            """);
        // FindIndex gives the first place that holds a task, so 0 says that the first place is
        // filled, and -1 would mean that there are no tasks.
        var slot = Array.FindIndex([.. Slots], static place => Tasks.GetTaskId(place) > 0);
        Assert.Equal(0, slot);
        Assert.Equal(4, Slots.Select(static place => DailyTaskModel.GetOneTaskCfg(Tasks.GetTaskId(place)).Category).Distinct().Count());

        // Fixed kinds replace the drawn ones, so that it is known which place counts which event.
        SetTask(0, DailyTaskType.SERVE);
        SetTask(1, DailyTaskType.COIN);
        SetTask(2, DailyTaskType.PASS);
        SetTask(3, DailyTaskType.BOOST);
        // Guests of a lost level count as well: 7 and 30 make the 37 expected in place 0.
        Tell(new ServeCustomerEvent(7, isSucessful: false), new ServeCustomerEvent(30, isSucessful: true));
        // Only the 90 coins earned may count. Holding them back and letting them go must not count
        // them twice, and spending 50 must not lower the progress.
        Manager<CoinModel>.Instance.AddCoin(90, default);
        Manager<RewardCounters>.Instance.HoldBack(RewardType.Coin, 90);
        Manager<RewardCounters>.Instance.LetGo(RewardType.Coin, 90);
        Manager<CoinModel>.Instance.CostCoin(50, default);
        Host.Step();
        Assert.Equal([37, 90], Save.LastTaskCookingProgress.Take(2));
        Assert.Equal(1, Manager<RedPointCenter>.Instance.Get("dailyTask"));

        // Read before the clock moves, because CheckData may put another task in this place.
        var task = DailyTaskModel.GetOneTaskCfg(Tasks.GetTaskId(0));
        var gems = Gems;
        // 43,202 seconds are twelve hours and two seconds, just past the time the tasks last. The
        // next CheckData pays the finished task unasked and starts the counters at zero.
        Play("clock +43202");
        Tasks.CheckData();
        Assert.Equal(gems + task.Diamond, Gems);
        Assert.All(Save.LastTaskCookingProgress, static progress => Assert.Equal(0, progress));
    }

    /// <summary>
    /// A text with a placeholder would read oddly for a count of one, so such tasks need a
    /// description without it. Assert.All reports the failing rows together.
    /// </summary>
    [Fact]
    public void What_is_to_be_done_once_is_told_without_a_number() => Assert.All(
        Manager<GameConfigManager>.Instance.TaskConfigs.Where(static task => task.Count == 1),
        static task => Assert.DoesNotContain("%s", Texts.Get(task.Desc)));

    [Fact]
    public void Another_task_is_never_the_one_before_nor_like_its_neighbours()
    {
        Play("""
            reach 2011
            wait 70
            """);
        // A single draw could meet both rules by luck, so it is repeated. The four categories are
        // counted again after each draw, as the new task must differ from the three that stayed.
        for (var i = 0; i < 50; i++)
        {
            var old = Tasks.GetTaskId(2);
            Tasks.RefreshOneDailyTask(2);
            Assert.NotEqual(old, Tasks.GetTaskId(2));
            Assert.Equal(4, Slots.Select(static place => DailyTaskModel.GetOneTaskCfg(Tasks.GetTaskId(place)).Category).Distinct().Count());
        }
    }

    [Fact]
    public void Who_has_the_best_kitchens_is_not_asked_to_improve_them()
    {
        Play("""
            reach 2011
            wait 70
            """);
        // Proves first that upgrade tasks do come up within 150 draws. Without that, their absence
        // after the upgrade would say nothing.
        Assert.Contains(DrawMany(), IsUpgrade);
        Play("upgrade 2");
        Assert.DoesNotContain(DrawMany(), IsUpgrade);

        static string[] DrawMany() => [.. Enumerable.Range(0, 150).Select(static _ =>
        {
            Tasks.RefreshOneDailyTask(2);
            return DailyTaskModel.GetOneTaskCfg(Tasks.GetTaskId(2)).Type;
        })];

        static bool IsUpgrade(string type) => type is DailyTaskType.UPGRADECOOKERCOIN or DailyTaskType.UPGRADEFOODCOIN;
    }

    [Fact]
    public void An_achievement_counts_won_levels_and_pays_each_star_once()
    {
        Play("reach 2011");
        Tell(new ServeCustomerEvent(500, isSucessful: false), new ServeCustomerEvent(320, isSucessful: true), new LikeReceivedEvent(7, isSucessful: true));
        Tell(new DishSentEvent(new Dictionary<string, int> { ["hotdog"] = 3, ["mustard-dog"] = 2, ["cola"] = 9 }, isSucessful: true));
        Tell(new GetComboEvent(new Dictionary<int, int> { [3] = 4, [5] = 2 }, isSucessful: true), new UseItemEvent(Cupcakes), new UseItemEvent(1));
        // The tuple holds progress, the next target and the stars collected. Only the 320 guests
        // of the won level count; the 500 of the lost one are left out.
        Assert.Equal((320, 50, 0), Awards.GetProgress("1"));
        // The amounts told above differ so that counters can be told apart: 7 are the likes, 5 the
        // three hotdogs with the two mustard-dogs, and 9 the colas.
        Assert.Equal(
            [2, 7, 4, 1, 5, 9],
            new[] { "2", "3", "5", "7", "16", "17" }.Select(static id => Awards.GetProgress(id).Progress));

        var gems = Gems;
        // False does not mean that nothing was paid. With 320 guests the first two claims bring a
        // star each and 15 gems together; the third finds the target at 1000 and pays nothing.
        Assert.False(Awards.ClaimReward("1"));
        Assert.False(Awards.ClaimReward("1"));
        Assert.False(Awards.ClaimReward("1"));
        Assert.Equal((gems + 15, (320, 1000, 2)), (Gems, Awards.GetProgress("1")));

        Awards.Debug_ChangerProgressInfo("1", 1000);
        // The claim of the last star is the one that returns true, and it brings a card instead of
        // leaving a further target. After it the reward number is 0.
        Assert.True(Awards.ClaimReward("1"));
        Assert.True(Manager<GalleryModelManager>.Instance.IsMyCard(3001));
        Assert.Equal((1000, 1000, 3), Awards.GetProgress("1"));
        Assert.Equal(0, Awards.GetRewardRewardNum("1"));
    }

    [Fact]
    public void A_restaurant_s_award_rises_with_its_last_level()
    {
        Play("reach 2011");
        var map = Manager<WorldConfigManager>.Instance.GetWorldMapConfig(1)!;
        // The event carries restaurant 1 only, so its award 1201 moves to 3 while 1202 has to stay
        // at zero.
        Tell(new LevelStarsEvent(map));
        Assert.Equal(3, Awards.GetProgress("1201").Progress);
        Assert.Equal(0, Awards.GetProgress("1202").Progress);
    }

    /// <summary>
    /// The steps are tested at their edges: exactly half an hour (1,800,000 ms) still costs 2 gems,
    /// one second more costs 3. Just over four hours costs 9, far less per hour than the first half
    /// hour. Beyond 28 hours the price is int.MaxValue, which works as a refusal.
    /// </summary>
    [Theory]
    [InlineData(999, 0)]
    [InlineData(121_000, 2)]
    [InlineData(1_800_000, 2)]
    [InlineData(1_801_000, 3)]
    [InlineData(14_401_000, 9)]
    [InlineData(100_801_000, int.MaxValue)]
    public void Not_waiting_for_cupcakes_costs_less_and_less(long milliseconds, int gems) =>
        Assert.Equal(gems, Machine.GetItNowDiamondNumber(milliseconds));

    private static IEnumerable<int> Slots => Enumerable.Range(0, DailyTaskModel.Slots);

    /// <summary>The time where the player lives, with its distance from UTC.</summary>
    private void SetClock(string time)
    {
        // One text gives both the moment and the zone. The invariant culture keeps the parsing
        // independent of the machine that runs the tests.
        var now = DateTimeOffset.Parse(time, CultureInfo.InvariantCulture);
        Stage.Time.StartWallClockAt(now);
        // This zone has a fixed offset and knows no summer time, so a change of season has to be
        // played by calling SetClock with another offset.
        Stage.Time.Zone = TimeZoneInfo.CreateCustomTimeZone("there", now.Offset, null, null);
    }

    /// <returns>The day whose gift came, or 0.</returns>
    private static int TakeGift()
    {
        // Claiming happens inside Where, so ToList is needed: without it each of the uses below
        // would go through the claims again. No day is skipped, which also shows that the days not
        // due are refused.
        var taken = Enumerable.Range(1, DailyBonusModel.DailyDays).Where(static day => Gifts.ClaimBonus(day, disEvent: true, ratio: 1)).ToList();
        Assert.True(taken.Count <= 1);
        // No day after the one just taken may be marked as taken. With seven days, gift 3 gives
        // Range(4, 4), the days 4 to 7; for gift 7 the range is empty.
        Assert.All(taken, static day => Assert.DoesNotContain(Enumerable.Range(day + 1, DailyBonusModel.DailyDays - day), DailyBonusModel.IsTaken));
        return taken.FirstOrDefault();
    }

    /// <summary>
    /// Tries to empty the machine without gems and tells whether cupcakes came. It leaves the stock
    /// at one reward or at zero.
    /// </summary>
    private static bool Bake()
    {
        var (most, button) = (Machine.SmallMagicFoodMaxCount, HourlyBonusButton.Make());
        // Filled to the brim first, to see that the button then offers nothing and shows a full
        // stock, whether or not the machine is ready.
        Manager<StoreUIModel>.Instance.AddBoost(Cupcakes, most - Machine.Stock, new ItemChangeReasonArgs(ItemChangeReason.Debug));
        Assert.Equal((false, (most, most)), (button.CanTake(), button.Stock!()));
        // The stock is brought to zero before the claim. So it equals one reward afterwards only
        // if the machine paid; otherwise it stays at zero.
        Manager<StoreUIModel>.Instance.UseBoost(Cupcakes, Machine.Stock, new ItemChangeReasonArgs(ItemChangeReason.PlayLevel));
        Machine.GetReward(useDiamond: false);
        return Machine.Stock == Machine.GetRewardNum();
    }

    /// <summary>Finishes and collects all tasks, and opens the chest.</summary>
    private static bool FinishTasks()
    {
        var gems = Gems;
        Tasks.Debug_finishAllDailyTask();
        var paid = 0;
        // Where claims a place only when the loop asks for the next one, so the body sees the
        // state after each single claim. Collecting the places in a list first would hide the
        // moment when the chest opens.
        foreach (var slot in Slots.Where(Tasks.ClaimDailyTaskReward))
        {
            paid += DailyTaskModel.GetOneTaskCfg(Tasks.GetTaskId(slot)).Diamond;
            // The chest can be claimed exactly from the third finished task on, neither sooner nor
            // later.
            Assert.Equal(Tasks.GetFinishDailyTaskNum() >= 3, Tasks.GetDailiTaskBonusState() == EDailyTaskBonusState.CLAM);
        }

        // Compared before the chest is opened, so that the sum holds the gems of the tasks alone.
        Assert.Equal(gems + paid, Gems);
        // Nothing paid means that these tasks were collected at an earlier look, and then the
        // chest must stay shut too.
        Assert.Equal(paid > 0, Tasks.ClaimDailyTaskBonusReward());
        return paid > 0;
    }

    /// <summary>Puts the first task of a kind in a place.</summary>
    private static void SetTask(int slot, string type)
    {
        // Writes the id as text straight into the save, past the draw and its rules. First throws
        // when the table has no task of this kind.
        Save.LastTaskCookingContent[slot] = $"{Manager<GameConfigManager>.Instance.TaskConfigs.First(row => row.Type == type).Id}";
        // The events to listen for depend on the kinds in the places, so the listeners have to be
        // renewed after the change.
        Tasks.RefreshAllEventListene();
    }

    private void Tell(params BaseEvent[] events)
    {
        // The events are raised in the given order and followed by a single step, so several of
        // one kind have to add up within it.
        foreach (var raised in events)
            Manager<EventDispatcher>.Instance.DispatchEvent(raised);
        Host.Step();
    }
}
