/*
 * Plays the race through the running game: EventRounds.Tell starts or changes a round, Play runs a
 * script of taps, waits and clock jumps, and the tests then read scores, ranks, boxes and windows.
 * With the Steady tables the rivals' scores can be worked out by hand; tests without them check
 * order, ranges and the player's own score. The script reaches level 2011 before a round is told.
 * Time moves by the script's clock, and end and rewards of a round are given in hours.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Text;
using Quillo.Game.Activities.CollectionRank;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level;
using Quillo.Game.Level.Host;
using Quillo.Game.States;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Activities;

/// <summary>The collectors' race: what happy guests give, how the neighbours run, and what both bring the player.</summary>
public sealed class CollectionRankTests : HomeTest
{
    /// <summary>Two who find 5 in every hour, but no more than 50 a day, and one who begins with 7 and stays there.</summary>
    private static readonly string Steady = $$"""
        {
          "activityconfig": [{ "CollectionType": 1, "QuestBox": "1#2", "QuestNum": "10#20", "QuestReward": "101,5;102,100", "RankReward1": "101,50", "RankReward11": "101,7" }],
          "robot": [{ "Firstname": "ann", "Lastname": "bee" }, { "Firstname": "Cleo" }, { "Firstname": "dan" }],
          "robotbehavior": [{ "Number": 2, "Max": 50, {{string.Join(", ", Enumerable.Range(0, 24).Select(static hour => $"\"Time{hour}\": \"5,5\""))}} }, { "Number": 1, "Default": "7,7" }]
        }
        """;

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    private static int Gems => Manager<DiamondModel>.Instance.DiamondNumber;

    /// <summary>
    /// Read anew at each use, and usable only once a level has been started.
    /// </summary>
    private static LevelCollection Level => Main.Game.GetTinyGame().LvCollection!;

    /// <summary>The best first, without the player.</summary>
    private static IReadOnlyList<int> Rivals
    {
        get
        {
            // Scores grow with the clock, so the list is built again at each read; two reads with
            // a clock jump between them can differ.
            Race.BuildRankList();
            return [.. Race.GetRankList().Where(static entry => !entry.IsPlayer).Select(static entry => entry.Score)];
        }
    }

    [Fact]
    public void Two_days_of_a_race_end_with_a_chest()
    {
        Play("reach 2011\nupgrade 1");
        // The race lasts 46 hours and its rewards stay open for 24 more. The clock jumps below add
        // up to 48 hours at the end check and 49 at the claim, so both limits matter.
        EventRounds.Tell("CollectionRank", "a", end: 46, rewards: 24);
        Assert.Equal(20, Rivals.Count);

        Play("robot on\nlevel 2011\nuntil CollectChallengeGameUI 900\nwait 1500\nrobot off");
        var found = Level.LevelResult.CurrentSmileCount;
        Assert.True(found > 0, "Nobody has smiled.");
        Assert.Equal(2011, Level.ActivityLevelId);
        Play("end won\nuntil LevelCompletedUI");
        Assert.Equal(found, Race.Score);
        Play("wait 300\ntap MiddleBG/close\nuntil UIDecorationMain/PlayButton 900");
        // Coming home must not add the smiles a second time after the win has counted them.
        Assert.Equal(found, Race.Score);

        var before = Rivals;
        for (var hour = 0; hour < 24; hour++)
        {
            Play("clock +3600");
            var now = Rivals;
            // This compares place with place, not person with person. If nobody's score falls, the
            // score at no place can fall either, so a drop means that somebody ran backwards.
            Assert.True(now.Zip(before).All(static pair => pair.First >= pair.Second), "Somebody has run backwards.");
            before = now;
        }

        Assert.InRange(before[0], 100, 260);
        // The lead of 1000 is more than the rivals can make up in the hours left, so the player
        // ends first.
        Race.AddScore(before[0] + 1000);
        Play("clock +86400");
        Assert.False(Race.IsActivityOpened);
        // The race is over, so another hour must leave the scores as they are.
        var last = Rivals;
        Play("clock +3600");
        Assert.Equal(last, Rivals);

        var gems = Gems;
        Assert.True(Race.TryPopClameRankReward(closed: null));
        Play("until CollectChallengeLead/Root/Button\nwait 60\ntap CollectChallengeLead/Root/Button\nuntil CollectChallengeFinalReward\nwait 90\ntap CollectChallengeFinalReward/Root\ngone CollectChallengeFinalReward\nwait 120");
        // The gems arrive by way of the windows, and both ways to claim must then refuse.
        Assert.Equal(120, Gems - gems);
        Assert.False(Race.ClameRankReward());
        Assert.False(Race.TryPopClameRankReward(closed: null));
    }

    [Fact]
    public void Neighbours_run_every_hour_until_they_are_tired()
    {
        // The race has begun at 7, and it is 9 now.
        Play("reach 2011");
        EventRounds.Tell("CollectionRank", "a", end: 100, change: static _ => Steady);
        // The hours 8 and 9 have been entered since the start, at 5 each, which makes 10. The
        // third neighbour stays at 7.
        Assert.Equal([10, 10, 7], Rivals);
        // Names are written with capitals, and a missing Lastname leaves no gap.
        Assert.Equal("Ann Bee, Cleo, Dan", string.Join(", ", Enumerable.Range(1, 3).Select(Race.GetNameOf)));
        Play("clock +3600");
        Assert.Equal([15, 15, 7], Rivals);
        // A second read at the same time must not count the hour again.
        Assert.Equal([15, 15, 7], Rivals);
        // It is 23 o'clock now. Thirteen more hours would make 15 + 65 = 80, but the day's limit
        // holds the score at 50.
        Play("clock +46800");
        Assert.Equal([50, 50, 7], Rivals);
        // At 1 o'clock a new day with its own limit has begun; the hours 0 and 1 bring 5 each, so
        // 50 + 10 = 60.
        Play("clock +7200");
        Assert.Equal([60, 60, 7], Rivals);
    }

    [Fact]
    public void The_last_hours_count_before_a_chest_is_promised()
    {
        Play("reach 2011");
        EventRounds.Tell("CollectionRank", "a", end: 10, change: static _ => Steady, rewards: 10);
        // The rivals stand at 10, 10 and 7, so 12 is enough for the first place now.
        Race.AddScore(12);
        Race.BuildRankList();
        Assert.Equal(1, Race.GetMyRank());
        // One minute past the end. Both runners have passed 12 by then and only the 7 stays behind
        // the player, which makes rank 3. The test does not build the list again, so the rank must
        // take in the last hours by itself.
        Play("clock +36060");
        Assert.False(Race.HomeButton.IsShown());
        Assert.Equal(3, Race.GetMyRank());
    }

    [Fact]
    public void A_race_without_enough_neighbours_is_run_by_those_who_are_there()
    {
        ExpectsProblems = true;
        Play("reach 2011");
        // The tables now ask for 2 + 9 neighbours but name just three people, so three run.
        EventRounds.Tell("CollectionRank", "a", change: static _ => Steady.Replace("\"Number\": 1", "\"Number\": 9", StringComparison.Ordinal));
        Assert.Equal(3, Rivals.Count);
        // A new id begins a new race. Without a robot table nobody can be named, and the player is
        // alone and first.
        EventRounds.Tell("CollectionRank", "b", change: static _ => Steady.Replace("\"robot\"", "\"nobody\"", StringComparison.Ordinal));
        Assert.Empty(Rivals);
        Assert.Equal(1, Race.GetMyRank());

        // Better tables fill the race that has begun.
        EventRounds.Tell("CollectionRank", "b", end: 2, change: static _ => Steady);
        Assert.Equal(3, Rivals.Count);
    }

    [Fact]
    public void Boxes_fill_one_after_the_other_and_a_full_one_takes_no_more()
    {
        Play("reach 2011");
        EventRounds.Tell("CollectionRank", "a", change: static _ => Steady);
        Race.AddScore(9);
        Assert.Equal((TaskState.NoComplete, "9/10"), (Race.GetTaskState(), Race.TaskProgress));
        Assert.False(Race.ClameTaskReward(1));
        // The first box needs 10. The surplus counts for the score, 9 + 9 + 9 = 27, but not for
        // the second box, which begins at 0/20 below.
        Race.AddScore(9);
        Race.AddScore(9);
        Assert.Equal((TaskState.CanClame, "10/10", 27), (Race.GetTaskState(), Race.TaskProgress, Race.Score));

        var gems = Gems;
        // Box 2 is not the current one yet, so it cannot be claimed ahead of box 1.
        Assert.False(Race.ClameTaskReward(2));
        Assert.True(Race.TryPopClameTaskReward(closed: null));
        Play("until CollectChallengeReward 300\nwait 90\ntap CollectChallengeReward/Root\ngone CollectChallengeReward\nwait 120");
        Assert.Equal((5, "0/20"), (Gems - gems, Race.TaskProgress));
        Race.AddScore(20);
        Assert.True(Race.ClameTaskReward(2));
        // Once both boxes are claimed CurrentTaskId is 99, a number that stands for no box and
        // gives nothing.
        Assert.Equal((TaskState.ClamedAll, 99), (Race.GetTaskState(), Race.CurrentTaskId));
        Assert.False(Race.ClameTaskReward(99));
    }

    [Fact]
    public void The_board_that_opens_a_last_box_tells_that_the_race_is_over_and_nothing_says_it_again()
    {
        Play("reach 2011");
        EventRounds.Tell("CollectionRank", "a", rewards: 24);
        Race.AddScore(Race.GetTaskCollectionNumber(1));
        // The round lasts less than 3700 seconds by default, so the race is over while its rewards
        // are still open. The full box is offered first.
        Play("clock +3700");
        Assert.True(Race.TryPopClameTaskReward(closed: null));
        Race.ClameRankReward();
        Assert.False(Race.TryPopClameRankReward(closed: null));
    }

    [Fact]
    public void Whoever_gives_a_level_up_is_warned_and_loses_its_smiles()
    {
        Play("reach 2011\nupgrade 1");
        EventRounds.Tell("CollectionRank", "a");
        Play("""
            robot on
            level 2011
            until CollectChallengeGameUI 900
            wait 1500
            robot off
            tap PauseButton
            until Pause/Button/ExitButton
            wait 60
            tap Pause/Button/ExitButton
            until CollectChallengeWarning/Root/LeaveButton
            wait 60
            tap CollectChallengeWarning/Root/LeaveButton
            until Exit/Buttons/Button
            wait 30
            tap Exit/Buttons/Button
            until UIDecorationMain/PlayButton 900
            """);
        // The level's result still holds the smiles, so a score of 0 shows that they were not
        // handed on, rather than that there were none.
        Assert.True(Level.LevelResult.CurrentSmileCount > 0, "Nobody has smiled.");
        Assert.Equal(0, Race.Score);
    }

    [Fact]
    public void The_back_key_pressed_twice_at_the_warning_leads_back_to_the_pause_and_no_further()
    {
        PlayWithTwoSmiles();
        Play("""
            tap PauseButton
            until Pause/Button/ExitButton
            wait 60
            tap Pause/Button/ExitButton
            until CollectChallengeWarning/Root/LeaveButton
            wait 60
            key Escape
            """);
        // The second key has to come while the warning is already leaving. Waiting for IsLeaving
        // hits that moment; a fixed wait could miss it.
        Assert.True(Host.RunUntil(() => Stage.Scene.FindFirst<CollectChallengeWarningController>() is { IsLeaving: true }, 200));
        Play("key Escape\nwait 300\nuntil Pause/Button/ExitButton");
        // The game is still paused, so the second key neither resumed nor left the level.
        Assert.True(Main.Game.GetTinyGame().IsPause);
    }

    [Fact]
    public void Whoever_wants_no_second_chance_is_warned_and_then_sees_that_the_level_is_lost()
    {
        PlayWithTwoSmiles();
        // A second event with something to lose is added, so that the one warning has to name both
        // losses, each on its own line. Its sweets are counted under the name of the enum value.
        EventRounds.Tell("HalloweenCandy");
        Level.LevelResult.CurrentActivityCount[$"{EActivityType.OPS_EVENT_TYPE_HALLOWEEN_CANDY}"] = 5;
        Play("""
            end lost
            until Moreguest/Main
            gone TapShield
            tap Moreguest/Main/close
            until CollectChallengeWarning/Root/LeaveButton
            """);
        Assert.Equal("2 smiles would stay behind.\n5 sweets would be lost.", new ObjectFinder(Stage).FindShown("CollectChallengeWarning/Root/Board/Text")!.Get<Label>()!.Text);
        Play("""
            wait 60
            tap CollectChallengeWarning/Root/LeaveButton
            until LevelFailedUI/Button 300
            """);
    }

    [Fact]
    public void Stepping_back_again_and_again_leads_out_of_a_lost_level()
    {
        PlayWithTwoSmiles();
        // The first Escape leads to the warning, the second back to the offer, and the third out
        // to the lost level without a second warning.
        Play("""
            end lost
            until Moreguest/Main
            gone TapShield
            key Escape
            until CollectChallengeWarning/Root/StayButton
            wait 60
            key Escape
            until Moreguest/Main 300
            gone TapShield
            key Escape
            until LevelFailedUI/Button 300
            """);
    }

    private void PlayWithTwoSmiles()
    {
        Play("reach 2011");
        EventRounds.Tell("CollectionRank", "a");
        Play("level 2011\nuntil CollectChallengeGameUI 900\nwait 60");
        // Set by hand, so that the tests know the number without serving guests. The round is told
        // before the level starts, since the level shows the race's own window.
        Level.LevelResult.CurrentSmileCount = 2;
    }
}
