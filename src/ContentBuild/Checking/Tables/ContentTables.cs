/*
 * Loads the common tables, the worlds and the tables of each map once, and keeps them for the
 * checks that follow ids from one to another. The constructor's order matters: the worlds say
 * which maps to read, and the maps hold the levels. Faults within a single table go to the reader
 * on the way.
 */
using System.Reflection;
using System.Text.Json.Serialization;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Data.Rules;
using Quillo.Game.Data.Worlds;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>The tables between which ids point to and fro.</summary>
internal sealed class ContentTables
{
    public const string GamePath = "Configs/Cooking/CommonConfig/game";
    public const string WorldPath = "Configs/Cooking/WorldConfig/world";

    public ContentTables(TableFileReader reader)
    {
        // Tables that are absent are reported beside the breaches of the rules, so GameTableRules
        // has to cope with null tables.
        Game = reader.Read(GamePath, TableSetJson.Default.GameTables, tables => [.. MissingTables(tables), .. GameTableRules.Check(tables)]);
        Worlds = reader.Read(WorldPath, TableSetJson.Default.WorldTables, WorldTableRules.Check);
        // ToDictionary throws on a key that comes twice, so the first map with an id wins and the
        // rest are dropped. The same goes for the levels below.
        Maps = Worlds.Worlds
            .SelectMany(world => world.MapConfigs)
            .DistinctBy(map => map.MapId)
            .ToDictionary(map => map.MapId, map => ReadMap(reader, map.MapId));
        // A map without CopyConfigs adds no levels.
        Levels = Maps.Values.SelectMany(map => map.CopyConfigs ?? []).DistinctBy(level => level.LevelId).ToDictionary(level => level.LevelId);
    }

    public GameTables Game { get; }

    public WorldTables Worlds { get; }

    /// <summary>By map id.</summary>
    public IReadOnlyDictionary<int, MapTables> Maps { get; }

    /// <summary>By level id.</summary>
    public IReadOnlyDictionary<int, CopyConfig> Levels { get; }

    /// <summary>
    /// Map 12 gives "Configs/Cooking/Map12Config/mapconfigs".
    /// </summary>
    public static string MapPath(int mapId) => $"Configs/Cooking/Map{mapId}Config/mapconfigs";

    private static MapTables ReadMap(TableFileReader reader, int mapId) => reader.Read(
        MapPath(mapId), TableSetJson.Default.MapTables, tables => [.. MissingTables(tables), .. MapTableRules.Check(tables)]);

    /// <summary>The game reads a missing table as an empty one, but nobody leaves one out on purpose.</summary>
    private static IEnumerable<TableFault> MissingTables(object tables) =>
        tables.GetType().GetProperties()
            .Where(table => table.GetValue(tables) is null)
            .Select(table => new TableFault(table.GetCustomAttribute<JsonPropertyNameAttribute>()!.Name, "", "the table is missing"));
}
