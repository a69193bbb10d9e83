using Quillo.Game.Level.Host;
using Quillo.Game.Level.Robot;

namespace Quillo.Game.Tests.Level;

public sealed class LevelFairnessTests
{
    private const int MostTries = 3;
    private const int CellsOfStage = 3;

    /// <summary>A good player in no hurry tries each level up to three times. "Quillo --levels" shows all results.</summary>
    [Fact]
    public void Every_level_can_be_won_but_not_without_playing_and_restaurants_get_harder()
    {
        var trial = new LevelTrial(WholeGameTest.Content);
        var played = trial.FindLevels().AsParallel().AsOrdered()
            .Select(level => (Best: PlayUntilWon(trial, level), Idle: trial.Play(level, seed: 1, secondsPerTap: 0)))
            .ToList();

        Assert.Empty(played.Where(static level => !level.Best.IsWon).Select(static level => level.Best));
        Assert.Empty(played.Where(static level => level.Idle.IsWon).Select(static level => level.Idle));
        var stages = played.Select(static level => level.Best)
            .Where(static level => level.Kind == GamePassTypeEnum.E_Coin)
            .GroupBy(static level => level.LevelId % 1000 / 10 / CellsOfStage)
            .OrderBy(static stage => stage.Key)
            .Select(static stage => stage.Average(static level => level.Share))
            .ToList();
        Assert.Equal(stages.OrderDescending(), stages);
    }

    private static TrialResult PlayUntilWon(LevelTrial trial, int level)
    {
        var seed = 1;
        var result = trial.Play(level, seed, LevelTrial.CalmHand);
        while (!result.IsWon && seed < MostTries)
            result = trial.Play(level, ++seed, LevelTrial.CalmHand);
        return result;
    }
}
