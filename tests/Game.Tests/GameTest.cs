/*
 * Gives tests a fresh storage and lets them put tables where the config managers look for them.
 * The constructor starts the storage first, since Save reads from it, and supplies an empty
 * dynamic level table. A test then calls the Write overloads, which replace the whole asset at
 * their path, and LoadTables last. Levels numbers its entries by map, cell and place: Levels(1, 2)
 * gives 1011 to 1013 and 1021 to 1023.
 */
using System.Text.Json;
using Quillo.Engine.Tests;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Tests;

/// <summary>A test in which a new player has a save, and tables as the test writes them.</summary>
public abstract class GameTest : StageTest
{
    protected GameTest()
    {
        new StorageSubSystem().Init();
        Assets["Configs/Cooking/CommonConfig/dynamiclevel.json"] = "{}";
    }

    protected static T Save<T>()
        where T : StorageBase =>
        Manager<StorageManager>.Instance.GetStorage<T>();

    protected void Write(GameTables tables) =>
        Assets["Configs/Cooking/CommonConfig/game.json"] = JsonSerializer.Serialize(tables, TableSetJson.Default.GameTables);

    protected void Write(WorldTables tables) =>
        Assets["Configs/Cooking/WorldConfig/world.json"] = JsonSerializer.Serialize(tables, TableSetJson.Default.WorldTables);

    protected void Write(int map, MapTables tables) =>
        Assets[$"Configs/Cooking/Map{map}Config/mapconfigs.json"] = JsonSerializer.Serialize(tables, TableSetJson.Default.MapTables);

    /// <summary>Three levels for each cell.</summary>
    protected static IReadOnlyList<CopyConfig> Levels(int map, int cells) =>
        [.. Enumerable.Range(0, cells * 3).Select(index => new CopyConfig
        {
            LevelId = map * 1000 + (index / 3 + 1) * 10 + index % 3 + 1,
            MapId = $"{map}",
        })];

    /// <summary>
    /// Call this after the Write calls, because the managers take in the assets as they are at this
    /// moment.
    /// </summary>
    protected static void LoadTables()
    {
        Manager<GameConfigManager>.Instance.InitConfigs();
        Manager<WorldConfigManager>.Instance.InitConfigs();
        Manager<MapConfigManager>.Instance.InitConfigs();
    }
}
