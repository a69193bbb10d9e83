/*
 * Plays the trail's levels 1 to 20 with simulated hands and checks that they can be won, but not
 * by doing nothing. Every level is played with a good hand once for each seed and once with an
 * idle hand, each game in a host of its own that Play starts, finishes and disposes.
 */
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.DevTools;
using Quillo.Game.Level.Robot;

namespace Quillo.Game.Tests.Activities;

public sealed class TrailLevelTests
{
    /// <summary>Whoever has won so much can walk the trail.</summary>
    private const int NextLevel = 1102;

    /// <summary>
    /// These are not second chances: all seeds are played, and each must win.
    /// </summary>
    private const int MostTries = 3;

    [Fact]
    public void A_good_player_in_no_hurry_wins_every_level_and_nobody_wins_by_waiting()
    {
        var trial = new LevelTrial(WholeGameTest.Content);
        // The levels run in parallel, and AsOrdered keeps the results in the order of the levels,
        // so a failed entry can be matched to its level by its place in the list.
        var levels = Enumerable.Range(1, 20).AsParallel().AsOrdered()
            .Select(level => (
                Tries: Enumerable.Range(1, MostTries).Select(seed => Play(trial, level, seed, LevelTrial.GoodHand)).ToList(),
                Idle: Play(trial, level, seed: 1, LevelTrial.NoHand)))
            .ToList();

        Assert.DoesNotContain(levels, static level => !level.Tries.TrueForAll(static result => result.IsWon));
        Assert.DoesNotContain(levels, static level => level.Idle.IsWon);
    }

    private static TrialResult Play(LevelTrial trial, int level, int seed, PlayerHand hand)
    {
        using var host = trial.Start(NextLevel, seed, hand, () =>
        {
            // The round has to be told first, because the level's config is read from its table in
            // the next step.
            EventRounds.Tell("NoDieChallenge", "a");
            NoDieChallengeActivityModel.Play(Manager<NoDieChallengeConfigManager>.Instance.GetLevelConfig(level)!, []);
        });
        return LevelTrial.Finish(host);
    }
}
