/*
 * Moves the marks of levels that pay again after a win in a restaurant. Make clears surplus marks,
 * splits the restaurant's cells into quarters and lets Draw pick a finished cell from a random
 * quarter, up to twice. Results go out through WorldModel.SaveReunlockLevel; a drawn cell keeps
 * its LevelState here.
 */
using System.Globalization;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.World.Restaurants;

/// <summary>
/// Chooses the finished levels that pay once more: at most two in a restaurant, each in a quarter of its own. They are
/// drawn anew when a third star is won.
/// </summary>
internal static class ReunlockDraw
{
    private const int Most = 2;
    private const int Quarters = 4;

    public static void Make(WorldModel world, int levelId)
    {
        var won = world.Levels.FirstOrDefault(level => level.IsTargetLevelModel(levelId));
        var finished = world.Levels.Count(level => level.LevelState is LevelState.Star3 or LevelState.Reunlock);
        if (won is null || finished < (world.StaticData.WorldId == 1 ? 4 : 1))
            return;

        var cells = world.Levels.Where(level => level.StaticData.MapId == won.StaticData.MapId).ToList();
        var standing = cells.Where(cell => cell.LevelState == LevelState.Reunlock && cell.StaticData.LevelId != levelId).ToList();
        // Two marks elsewhere leave no room, unless the won level itself gives up its mark.
        var isFull = standing.Count >= Most && won.LevelState != LevelState.Reunlock;
        foreach (var surplus in standing.Skip(isFull ? Most : 1))
        {
            world.SaveReunlockLevel(surplus.StaticData.LevelId, isPlink: false);
            // CanTakeOne reads this state next, so a cleared cell must no longer block its
            // quarter.
            surplus.LevelState = LevelState.Star3;
        }

        if (isFull)
            return;
        // Rounds up, so 10 cells make chunks of 3, 3, 3 and 1.
        var quarters = cells.Chunk((cells.Count + Quarters - 1) / Quarters).Where(quarter => CanTakeOne(quarter, levelId)).ToList();
        // With none standing up to two are drawn, otherwise one beside the mark that was kept.
        for (var number = 1; number <= Most - Math.Min(1, standing.Count) && quarters.Count > 0; number++)
        {
            Draw(world, quarters, levelId, number);
            // The won level loses its mark only once a replacement is drawn.
            if (number == 1)
                world.SaveReunlockLevel(levelId, isPlink: false);
        }
    }

    private static bool CanTakeOne(LevelModel[] quarter, int levelId)
    {
        var eligible = quarter.Count(cell => IsEligible(cell, levelId));
        // Two, because the won cell may count here but Draw skips it: at least one choice must
        // remain.
        return eligible >= 2 && !quarter.Any(cell => cell.LevelState == LevelState.Reunlock && !IsEligible(cell, levelId));
    }

    private static bool IsEligible(LevelModel cell, int levelId) =>
        !cell.StaticData.InvalidExtraLevel && (cell.StaticData.LevelId == levelId || cell.LevelState == LevelState.Star3);

    private static void Draw(WorldModel world, List<LevelModel[]> quarters, int won, int number)
    {
        var random = Stage.Current.Random;
        var quarter = quarters[random.Next(quarters.Count)];
        quarters.Remove(quarter);
        var choices = quarter.Where(cell => cell.LevelState == LevelState.Star3 && IsEligible(cell, won) && cell.StaticData.LevelId != won).ToList();
        var level = choices[random.Next(choices.Count)].StaticData.LevelId;
        world.SaveReunlockLevel(level, isPlink: true);
        DebugUtil.Log("Purple level {0} is level {1}.", number.ToString(CultureInfo.InvariantCulture), level);
    }
}
