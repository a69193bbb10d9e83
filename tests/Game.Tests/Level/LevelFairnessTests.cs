using Quillo.Game.DevTools;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Robot;
using Quillo.Game.States;

namespace Quillo.Game.Tests.Level;

public sealed class LevelFairnessTests
{
    private const int MostTries = 3;
    private const int CellsOfStage = 3;

    /// <summary>Seconds without a useful tap after which a quick player finds levels slow. Chance may make one a little slower.</summary>
    private const float MostRest = 2;

    /// <summary>A good player in no hurry tries each level up to three times. "Quillo --levels" shows all results.</summary>
    [Fact]
    public void Every_level_can_be_won_but_not_without_playing_keeps_its_player_busy_and_restaurants_get_harder()
    {
        var trial = new LevelTrial(WholeGameTest.Content);
        var played = trial.FindLevels().AsParallel().AsOrdered()
            .Select(level => (
                Best: PlayUntilWon(trial, level),
                Quick: trial.Play(level, seed: 1, LevelTrial.QuickHand),
                Idle: trial.Play(level, seed: 1, secondsPerTap: 0)))
            .ToList();

        Assert.Empty(played.Where(static level => !level.Best.IsWon).Select(static level => level.Best));
        Assert.Empty(played.Where(static level => level.Idle.IsWon).Select(static level => level.Idle));
        Assert.DoesNotContain(played.Skip(1), static level => level.Quick.Pace.LongestRest > 2 * MostRest);
        Assert.InRange(played.Skip(1).Average(static level => level.Quick.Pace.LongestRest), 0, MostRest);
        Assert.DoesNotContain(played.Skip(4), static level => level.Quick.Pace.ShareWith(2) < 0.5f);
        var stages = played.Select(static level => level.Best)
            .Where(static level => level.Kind == GamePassTypeEnum.E_Coin)
            .GroupBy(static level => level.LevelId % 1000 / 10 / CellsOfStage)
            .OrderBy(static stage => stage.Key)
            .Select(static stage => stage.Average(static level => level.Share))
            .ToList();
        Assert.Equal(stages.OrderDescending(), stages);
    }

    [Fact]
    public void A_slow_newcomer_who_serves_four_of_six_guests_wins_the_first_level()
    {
        var trial = new LevelTrial(WholeGameTest.Content);
        var isWon = new List<bool>();
        for (var secondsPerTap = 4f; secondsPerTap < 8; secondsPerTap += 0.25f)
        {
            using var host = trial.Start(1011, seed: 1, secondsPerTap);
            var result = LevelTrial.Finish(host);
            if (Main.Game.GetTinyGame().LvCollection!.LevelResult.ServeCustomerCount == 4)
                isWon.Add(result.IsWon);
        }

        Assert.NotEmpty(isWon);
        Assert.DoesNotContain(false, isWon);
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
