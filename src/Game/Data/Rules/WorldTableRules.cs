/*
 * Yields a fault for each broken rule while the caller walks the result, so nothing is checked
 * before that. Check looks first at the ids of all restaurants together, then at each world in
 * turn, and passes each restaurant to CheckMap for the rules of a single row. WorldConfigManager
 * hands Check to its config loader together with the path of the world file.
 */
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.Data.Rules;

/// <summary>What the worlds must keep.</summary>
public static class WorldTableRules
{
    public static IEnumerable<TableFault> Check(WorldTables tables)
    {
        if (tables.Worlds.Count == 0)
            yield return new TableFault("worlds", "", "there must be a first world");

        var maps = tables.Worlds.SelectMany(world => world.MapConfigs).OrderBy(map => map.MapId).ToList();
        var main = maps.Where(map => !map.IsFs).Select(map => map.MapId).ToList();
        // The ids are sorted, so 1, 2, 4 fails against 1, 2, 3, and so does 1, 2, 2. With no such
        // restaurants both sides are empty and equal.
        if (!main.SequenceEqual(Enumerable.Range(1, main.Count)))
            yield return new TableFault("worlds", "", $"the restaurants of all worlds must have the ids 1 to {main.Count}, each once");
        foreach (var (before, map) in maps.Zip(maps.Skip(1)))
        {
            // Sorting makes neighbours enough: equal ids stand side by side, and an ordinary id
            // above a Food Street id shows up as such a pair somewhere.
            if (map.MapId == before.MapId || (before.IsFs && !map.IsFs))
                yield return new TableFault("worlds", $"MapId {map.MapId}", "the Food Street's restaurants need ids of their own above all others");
        }

        foreach (var (index, world) in tables.Worlds.Index())
        {
            if (world.WorldId != index + 1)
                yield return new TableFault("worlds", $"WorldId {world.WorldId}", $"worlds are found by their place: the id must be {index + 1}");
            if (world.MapConfigs.SkipWhile(map => !map.IsFs).Any(map => !map.IsFs))
                yield return new TableFault($"world{index + 1}", "", "the Food Street's restaurants must stand last: levels are numbered in this order");
            foreach (var fault in world.MapConfigs.SelectMany(map => CheckMap($"world{index + 1}", map)))
                yield return fault;
        }
    }

    private static IEnumerable<TableFault> CheckMap(string table, WorldMapConfig map)
    {
        if (map.CoinGemExchangeRate < 1)
            yield return new TableFault(table, $"MapId {map.MapId}", "CoinGemExchangeRate must be at least 1: prices are divided by it");
        if (map.UnlockBonusType.Count != map.UnlockBonusAmount.Count)
            yield return new TableFault(table, $"MapId {map.MapId}", "UnlockBonusType and UnlockBonusAmount must be equally long");
    }
}
