/*
 * Checks that prizes won in an event but not fetched are paid after its end, through LatePrizes. A
 * test tells a round, wins something by the matching entry of Wins, ends the round by its end time
 * or by moving the clock, and then collects with Pay, which counts before it pays. EndArrival has
 * to run before that, or the home's own popups would take the prizes; one test leaves it out to
 * watch those popups instead.
 */
using Quillo.Engine.Diagnostics;
using Quillo.Game.Activities;
using Quillo.Game.Activities.CollectionRank;
using Quillo.Game.Activities.CookingMasterCup;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Activities.LevelRush;
using Quillo.Game.Activities.LuckyDraw;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Activities.ThanksGiving;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Activities;

/// <summary>What was won in an event and not fetched is paid at the next homecoming after its end, once, however late that is.</summary>
public sealed class LatePrizesTests : HomeTest
{
    /// <summary>How a prize is won in each event, and what it is then worth at least.</summary>
    private static readonly Dictionary<string, Action> Wins = new()
    {
        ["LuckyDraw"] = static () => Manager<LuckyDrawActivityModel>.Instance.OnLevelWon(null!),
        ["HalloweenCandy"] = static () => Manager<HalloweenCandyModel>.Instance.AddScoreCount(60, levelId: 2011),
        ["LevelRush"] = static () =>
        {
            // Stars need a running round, which otherwise begins with a won level, so one is begun
            // by hand first.
            Manager<LevelRushActivityModel>.Instance.DebugBeginRound();
            Manager<LevelRushActivityModel>.Instance.AddStars(9);
        },
        ["ThanksGiving"] = static () => Manager<ThanksGivingActivityModel>.Instance.Cards.Take(9).ToList().ForEach(static card => Manager<ThanksGivingActivityModel>.Instance.TakeCard(card.CardID)),
        ["NoDieChallenge"] = static () => Manager<NoDieChallengeActivityModel>.Instance.FinishLevel(5),
        ["EndlessMode"] = static () =>
        {
            Manager<EndlessActivityModel>.Instance.SavaBestScore(5000);
            // A score alone pays nothing until its place is known. The place is stored under the
            // id of the round told last, so this has to run after EventRounds.Tell.
            Manager<EndlessActivityModel>.Instance.SetMyRankNumCache(Manager<EndlessActivityModel>.Instance.ActivityId, 34);
        },
        ["CollectionRank"] = static () => Manager<CollectionRankActivityModel>.Instance.AddScore(9000),
        ["CookingMasterCup"] = static () => Manager<CookingMasterCupActivityModel>.Instance.DebugReach(CookingMasterCupActivityModel.LevelsOfStage),
    };

    /// <summary>
    /// Built from the keys of Wins, so a new entry there becomes a test case without further work.
    /// </summary>
    public static TheoryData<string> Events => [.. Wins.Keys];

    /// <summary>
    /// Fails when a prize event is added without an entry in Wins. It compares the two counts, not
    /// the names.
    /// </summary>
    [Fact]
    public void Every_event_whose_prizes_are_won_by_playing_is_tested_here() =>
        Assert.Equal(Wins.Count, Manager<ActivityList>.Instance.All.OfType<IPrizeEvent>().Count());

    [Theory]
    [MemberData(nameof(Events))]
    public void Prizes_are_paid_once_after_the_end_however_late(string name)
    {
        Play("reach 2011");
        EndArrival();
        // The three rounds run one after another in the same save, and the clock moves add up: the
        // third ends 31 days after the start.
        foreach (var (round, daysAway) in new[] { ("open", 0), ("yesterday", 1), ("last month", 30) })
        {
            EventRounds.Tell(name, round);
            Wins[name]();
            // Nothing may be paid while the round still runs.
            Assert.Empty(Pay());
            if (daysAway == 0)
                EventRounds.Tell(name, round, end: -1);
            else
                Play($"clock +{daysAway * 86400}");
            // The next round takes the event over before anything is paid, so the prizes must come
            // from what was kept of the old one.
            EventRounds.Tell(name, "next");
            Assert.NotEmpty(Assert.Single(Pay()).Rewards);
            Assert.Empty(Pay());
            // Paying an old round must not leave it in place of the new one: a single prize event
            // has an id, and it is the next round's.
            Assert.Equal("next", Manager<ActivityList>.Instance.All.Single(static activity => activity is IPrizeEvent && activity.ActivityId.Length > 0).ActivityId);
        }
    }

    [Fact]
    public void What_has_no_room_in_one_window_shows_in_the_next()
    {
        Play("reach 2011");
        EndArrival();
        EventRounds.Tell("HalloweenCandy", "open");
        Manager<HalloweenCandyModel>.Instance.AddScoreCount(200, levelId: 2011);
        EventRounds.Tell("HalloweenCandy", "open", end: -1);
        var windows = Pay();
        Assert.True(windows.Count > 1);
        // InRange includes both ends, so a window may be full but not empty.
        Assert.All(windows, static window => Assert.InRange(window.Rewards.Count, 1, EventRewardWindow.MostRewards));
    }

    /// <summary>The server can't be reached, and has never told the place.</summary>
    [Fact]
    public void The_chest_of_a_place_waits_until_that_is_known()
    {
        var evening = Manager<EndlessActivityModel>.Instance;
        Play("reach 2011");
        EndArrival();
        EventRounds.Tell("EndlessMode", "evening");
        evening.SavaBestScore(5000);
        EventRounds.Tell("EndlessMode", "evening", end: -1);
        Assert.Empty(Pay());
        // Asked twice, since an attempt without a place must neither pay nor use up the chest; the
        // flag below has to stay false for the later payment.
        Assert.Empty(Pay());
        Assert.False(evening.Save.IsGetFinalReward);

        evening.SetMyRankNumCache("evening", 34);
        Assert.NotEmpty(Pay());
        Assert.True(evening.Save.IsGetFinalReward);
    }

    /// <summary>Also after other prizes.</summary>
    [Fact]
    public void The_chest_comes_in_the_same_visit_when_its_place_is_told_late()
    {
        Play("reach 2011\nwait 200");
        End("HalloweenCandy");
        // The home's own popup sequence pays here, so EndArrival is not called.
        Manager<PopUIManager>.Instance.BindUiPop();
        Play("until LatePrize/Root 300\nwait 60\nkey Escape\ngone LatePrize 300");
        End("EndlessMode");
        // Counting again is enough to bring the second window; the popup sequence is not started
        // anew.
        Manager<LatePrizes>.Instance.Count();
        Play("until LatePrize/Root 300");

        // The event's name serves as round id too. The win stands between the two calls because it
        // needs a running round.
        static void End(string name)
        {
            EventRounds.Tell(name, name);
            Wins[name]();
            EventRounds.Tell(name, name, end: -1);
        }
    }

    /// <summary>A later version of the game may want other tables than the one that has kept the round.</summary>
    [Fact]
    public void A_round_whose_table_can_not_be_read_is_reported_once_and_paid_by_the_next_one()
    {
        ExpectsProblems = true;
        Play("reach 2011");
        EndArrival();
        EventRounds.Tell("HalloweenCandy", "old");
        Wins["HalloweenCandy"]();
        Play("clock +86400");
        // Spoils the kept table after the round's time is over and before the next round is told,
        // so that the payment meets an unreadable one.
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.UnpaidRounds["old"].Config = "[]";
        EventRounds.Tell("HalloweenCandy", "next");
        Assert.NotEmpty(Assert.Single(Pay()).Rewards);
        Assert.Equal("next", Manager<HalloweenCandyModel>.Instance.ActivityId);
        // One error for the whole course, though Pay both counts and pays.
        Assert.Single(Log, static entry => entry.Level == LogLevel.Error);
    }

    /// <summary>The home itself would pay otherwise.</summary>
    private void EndArrival()
    {
        // The pattern does not match while Visit is null either, so the loop also waits for the
        // visit to begin, then for its last step and the closing of its window.
        while (Manager<PopUIManager>.Instance is not { Visit.StepsLeft: 0, IsShowing: false })
            Host.Step();
        Manager<PopUIManager>.Instance.End();
    }

    /// <summary>
    /// Count comes first and the game runs on a little before Pay hands over the windows, one
    /// LatePrize for each. An empty list means that nothing was due.
    /// </summary>
    private IReadOnlyList<LatePrize> Pay()
    {
        Manager<LatePrizes>.Instance.Count();
        Play("wait 5");
        return Manager<LatePrizes>.Instance.Pay();
    }
}
