using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Rules;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>What the levels of the restaurants and the common tables must agree on.</summary>
internal static class LevelLinks
{
    public static IEnumerable<TableFault> CheckRounds(ContentTables tables)
    {
        const string Table = ConfigConst.C_RoundTableName;
        var rounds = (tables.Game.RoundConfigs ?? [])
            .Select(row => (Row: row, IsSound: LevelRegion.TryParse(row.LevelRegion, out var region), Region: region))
            .Where(round => round.IsSound)
            .ToList();

        foreach (var level in tables.Levels.Keys)
        {
            var round = rounds.Find(round => round.Region.Contains(level)).Row;

            // CheckCells tells of levels that lie in none.
            if (round is null)
                continue;
            if (round.MapId != level / 1000)
                yield return new TableFault(Table, $"Id {round.Id}", $"MapId {round.MapId} does not fit level {level}");
            else if (level % 1000 == 11 && rounds.TrueForAll(round => round.Region.Start != level))
                yield return new TableFault(Table, $"Id {round.Id}", $"a round must begin with {level}, or nothing ever opens that restaurant");
        }

        foreach (var (row, _, region) in rounds)
        {
            var keys = tables.Levels.Values.Where(level => region.Contains(level.LevelId)).Sum(level => level.UnlockFragment);
            if (row.UnlockFragmentCount != keys)
                yield return new TableFault(Table, $"Id {row.Id}", $"UnlockFragmentCount is {row.UnlockFragmentCount}, but its levels hold {keys} keys");
            if (tables.Worlds.Worlds.FirstOrDefault(world => world.MapConfigMap.ContainsKey(row.MapId))?.WorldId != row.WorldId)
                yield return new TableFault(Table, $"Id {row.Id}", $"world {row.WorldId} does not have restaurant {row.MapId}");
        }
    }

    /// <summary>Nobody comes to a cell that lies in no round, and with too many in them, what opens with the next restaurant stays closed.</summary>
    public static IEnumerable<TableFault> CheckCells(ContentTables tables, int mapId)
    {
        var counted = (tables.Game.RoundConfigs ?? []).Where(row => row.MapId == mapId)
            .Sum(static row => LevelRegion.TryParse(row.LevelRegion, out var region) ? region.End / 10 - region.Start / 10 + 1 : 0);
        var cells = CountCells(tables, mapId);
        if (counted != cells)
            yield return new TableFault("restaurant", "rounds", $"they hold {counted} cells, but the restaurant has {cells}");
    }

    /// <summary>After this level, a guide promises that the next one of its cell hides a key.</summary>
    public static IEnumerable<TableFault> CheckKeyGuide(ContentTables tables)
    {
        var won = tables.Game.GlobalConfigs is [var row, ..] ? row.SelectStar2LevelPassLevel : 0;
        if (tables.Levels.ContainsKey(won) && tables.Levels.GetValueOrDefault(won + 1) is not { UnlockFragment: > 0 })
            yield return new TableFault(ConfigConst.C_GlobalTableName, nameof(GlobalConfig.SelectStar2LevelPassLevel), $"the guide speaks of a key in level {won + 1}, which has none");
    }

    /// <summary>The progress of a world counts the first levels of its cells.</summary>
    public static IEnumerable<TableFault> CheckWorlds(ContentTables tables)
    {
        foreach (var world in tables.Worlds.Worlds)
        {
            var cells = world.MapConfigs.Where(map => !map.IsFs).Sum(map => CountCells(tables, map.MapId));
            if (world.MaxLevelAmount != cells)
                yield return new TableFault("worlds", $"WorldId {world.WorldId}", $"MaxLevelAmount is {world.MaxLevelAmount}, but the world has {cells} cells");
        }
    }

    private static int CountCells(ContentTables tables, int mapId) => tables.Maps[mapId].CopyConfigs?.Count(static level => level.LevelId % 10 == 1) ?? 0;
}
