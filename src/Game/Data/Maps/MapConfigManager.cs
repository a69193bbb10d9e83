/*
 * Loads the tables of each restaurant and keeps them both in world order and by map id.
 * InitConfigs walks the worlds, has Read turn each map's file into a MapConfigSet, and numbers the
 * levels on the way with two running counters. GetUpgradeConfigs answers from what InitConfigs
 * filled, so it finds nothing before that has run.
 */
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Remote;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rules;
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.Data.Maps;

/// <summary>The tables of all restaurants, and the numbers by which players know the levels.</summary>
public sealed class MapConfigManager
{
    private const int LevelsInCell = 3;

    private readonly ChangeableConfig _configs = Manager<ChangeableConfig>.Instance;
    private readonly WorldConfigManager _worlds = Manager<WorldConfigManager>.Instance;
    private readonly TableManager _tables = Manager<TableManager>.Instance;
    private readonly DynamicLevelModel _dynamicLevels = Manager<DynamicLevelModel>.Instance;
    private readonly EngineLog _log = Stage.Current.Log;
    private readonly List<MapConfigSet> _mapConfigSets = [];
    private readonly Dictionary<int, MapConfigSet> _mapConfigDict = [];

    /// <summary>In the order of the _worlds.</summary>
    public IReadOnlyList<MapConfigSet> MapConfigSets => _mapConfigSets;

    public IReadOnlyDictionary<int, MapConfigSet> MapConfigDict => _mapConfigDict;

    public static string PathOf(int mapId) => $"Configs/Cooking/Map{mapId}Config/mapconfigs";

    /// <summary>Comes after the worlds are read.</summary>
    public void InitConfigs()
    {
        // Emptied first, so that a second run does not list the maps twice.
        _mapConfigSets.Clear();
        _mapConfigDict.Clear();
        var foodStreetMaps = _tables.GetTable<TableFs_Info>().Select(row => row.Cooking_Id).ToHashSet();
        var inWorld = 0;
        var inGame = 0;
        var worldId = 1;
        foreach (var world in _worlds.WorldConfigs)
        {
            foreach (var map in world.MapConfigs)
            {
                // The count by world starts again when the world's id changes; a world with id -1
                // carries on the count of the one before it.
                if (world.WorldId != worldId && world.WorldId != -1)
                {
                    worldId = world.WorldId;
                    inWorld = 0;
                }
                // A food street restaurant starts both counts again, so its first cell is 1.
                if (foodStreetMaps.Contains(map.MapId))
                    inWorld = inGame = 0;

                // Three levels in a row share a cell: counts 0, 1 and 2 give 0 / 3 + 1 = 1, count
                // 3 gives 2. The order of the rows therefore decides the numbers, and the counts
                // run on from one map to the next.
                var set = Read(map.MapId);
                foreach (var level in set.CopyConfigs)
                    level.SetIdx(inWorld++ / LevelsInCell + 1, inGame++ / LevelsInCell + 1);
                _mapConfigSets.Add(set);
                _mapConfigDict[map.MapId] = set;
            }
        }
    }

    /// <summary>The world of a restaurant, or -1.</summary>
    public int GetOwnWorld(int mapId) =>
        _worlds.WorldConfigs.LastOrDefault(world => world.MapConfigMap.ContainsKey(mapId))?.WorldId ?? -1;

    /// <summary>
    /// Null for an unknown restaurant, but an empty list for an unknown upgrade of a known one.
    /// </summary>
    public IReadOnlyList<UpgradeConfig>? GetUpgradeConfigs(int mapId, int upgradeId) =>
        _mapConfigDict.GetValueOrDefault(mapId)?.GetUpgradeConfigs(upgradeId);

    private MapConfigSet Read(int mapId)
    {
        var path = PathOf(mapId);
        var file = _configs.AddChangeableConfig(
            $"map{mapId}configs", path, TableSetJson.Default.MapTables, MapTableRules.Check);
        if (file is null)
            _log.Missing("table", path);
        // Without a file the restaurant still gets a set, only one with no rows. The method itself
        // is handed over, so the player's own level is looked up at each GetCopyConfig call, not
        // now.
        return new MapConfigSet(file ?? new MapTables(), _dynamicLevels.GetDynamicCopyConfig);
    }
}
