using Quillo.Game.DevTools;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Robot;
using Quillo.Game.States;

namespace Quillo.Game.Tests.Level;

public sealed class LevelFairnessTests
{
    private const int MostTries = 3;

    /// <summary>More of them feel like a wall.</summary>
    private const int MostSlowTries = 8;

    /// <summary>A slow hand takes its time, so it tries only one in so many levels: those that are closest for a calm hand.</summary>
    private const int LevelsPerCloseOne = 4;
    private const int CellsOfStage = 3;

    /// <summary>Seconds without a useful tap after which a quick player finds levels slow. Chance may make one a little slower.</summary>
    private const float MostRest = 2;

    /// <summary>A stage may seem this much easier than the one before, by the chance of which guests come.</summary>
    private const float Noise = 0.02f;

    /// <summary>A calm player tries each level up to three times, a slow one those that leave the least to spare. "Quillo --levels" shows all results.</summary>
    [Fact]
    public void Every_level_can_be_won_and_is_no_wall_to_a_slow_hand_but_not_without_playing_keeps_its_player_busy_and_restaurants_get_harder()
    {
        var trial = new LevelTrial(WholeGameTest.Content);
        var levels = trial.FindLevels();
        var played = levels.AsParallel().AsOrdered()
            .Select(level => (Best: PlayUntilWon(trial, level, LevelTrial.CalmHand, MostTries), Quick: trial.Play(level, seed: 1, LevelTrial.QuickHand)))
            .ToList();
        var wonByNobody = played.GroupBy(static level => (level.Best.LevelId / 1000, level.Best.Kind)).Select(static alike => alike.First().Best.LevelId).AsParallel()
            .Select(level => trial.Play(level, seed: 1, LevelTrial.NoHand))
            .Where(static level => level.IsWon);

        var lostBySlow = played.Select(static level => level.Best).OrderBy(static level => level.Share).Take(levels.Count / LevelsPerCloseOne).AsParallel()
            .Select(level => PlayUntilWon(trial, level.LevelId, LevelTrial.SlowHand, MostSlowTries))
            .Where(static level => !level.IsWon);

        List<string> faults =
        [
            .. played.Select(static level => level.Best).Where(static level => !level.IsWon)
                .Select(static level => $"{level.LevelId}: a calm hand reaches {level.Score} of {level.Goal} in the last of {MostTries} tries."),
            .. lostBySlow.Select(static level => $"{level.LevelId}: is a wall to a slow hand, which reaches {level.Score} of {level.Goal} in the last of {MostSlowTries} tries."),
            .. wonByNobody.Select(static level => $"{level.LevelId}: is won by doing nothing."),
            .. played.Skip(1).Select(static level => level.Quick).Where(static level => level.Pace.LongestRest > 2 * MostRest)
                .Select(static level => $"{level.LevelId}: a quick hand has nothing to do for {level.Pace.LongestRest:0.0} s."),
            .. played.Skip(4).Select(static level => level.Quick).Where(static level => level.Pace.ShareWith(2) < 0.5f)
                .Select(static level => $"{level.LevelId}: two guests wait only {level.Pace.ShareWith(2):0%} of a quick hand's time."),
            .. FindEasierStages(played.Select(static level => level.Best)),
        ];
        Assert.Empty(faults);
        Assert.InRange(played.Skip(1).Average(static level => level.Quick.Pace.LongestRest), 0, MostRest);
    }

    [Fact]
    public void A_slow_newcomer_who_serves_four_of_six_guests_wins_the_first_level()
    {
        var trial = new LevelTrial(WholeGameTest.Content);
        var isWon = new List<bool>();
        for (var secondsPerTap = 4f; secondsPerTap < 8; secondsPerTap += 0.25f)
        {
            using var host = trial.Start(1011, seed: 1, new PlayerHand(secondsPerTap));
            var result = LevelTrial.Finish(host);
            if (Main.Game.GetTinyGame().LvCollection!.LevelResult.ServeCustomerCount == 4)
                isWon.Add(result.IsWon);
        }

        Assert.NotEmpty(isWon);
        Assert.DoesNotContain(false, isWon);
    }

    /// <summary>What a calm hand reaches of the goal shrinks from the first levels of all restaurants to their last ones.</summary>
    private static IEnumerable<string> FindEasierStages(IEnumerable<TrialResult> levels)
    {
        var stages = levels
            .Where(static level => level.Kind == GamePassTypeEnum.E_Coin)
            .GroupBy(static level => level.LevelId % 1000 / 10 / CellsOfStage)
            .OrderBy(static stage => stage.Key)
            .Select(static stage => (FirstCell: stage.Key * CellsOfStage, Share: stage.Average(static level => level.Share)))
            .ToList();
        return stages.Zip(stages.Skip(1))
            .Where(static pair => pair.Second.Share > pair.First.Share + Noise)
            .Select(static pair => $"From cell {pair.Second.FirstCell} on, levels are easier than before: {pair.Second.Share:0%} of the goal after {pair.First.Share:0%}.");
    }

    private static TrialResult PlayUntilWon(LevelTrial trial, int level, PlayerHand hand, int mostTries)
    {
        var seed = 1;
        var result = trial.Play(level, seed, hand);
        while (!result.IsWon && seed < mostTries)
            result = trial.Play(level, ++seed, hand);
        return result;
    }
}
