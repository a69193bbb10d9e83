/*
 * Sixteen stages run in parallel over the same assets and one ParsedTables, and the map sets they
 * end up with are compared. Rows that come straight from a file are expected to be one shared
 * object, while the level copies, which a game fills in for itself, must be separate.
 */
using System.Collections.Concurrent;
using Quillo.Engine;
using Quillo.Engine.Tests;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Tests.Data;

public sealed class SharedTablesTests
{
    [Fact]
    public async Task Games_side_by_side_read_a_table_once_and_number_levels_for_themselves()
    {
        var assets = new MemoryAssets
        {
            ["Configs/Cooking/CommonConfig/dynamiclevel.json"] = "{}",
            ["Configs/Cooking/WorldConfig/world.json"] = """{"worlds":[{"WorldId":1}],"world1":[{"MapId":1}]}""",
            ["Configs/Cooking/Map1Config/mapconfigs.json"] = """{"level":[{"LevelId":1011}],"food":[{"Id":1}]}""",
        };
        var shared = new ParsedTables();
        var sets = new ConcurrentBag<MapConfigSet>();

        await Task.WhenAll(Enumerable.Range(0, 16).Select(_ => Task.Run(() =>
        {
            using var stage = new Stage(new StageOptions { Assets = assets });
            // The shared tables have to be registered before InitConfigs runs, since that is when
            // the managers read their files.
            stage.Services.Set(shared);
            new StorageSubSystem().Init();
            Manager<WorldConfigManager>.Instance.InitConfigs();
            Manager<MapConfigManager>.Instance.InitConfigs();
            sets.Add(Manager<MapConfigManager>.Instance.MapConfigDict[1]);
        })));

        // Distinct compares the objects themselves: one food row for all sixteen games, but
        // sixteen level copies.
        Assert.Single(sets.Select(set => set.FoodConfigs[0]).Distinct());
        Assert.Equal(16, sets.Select(set => set.CopyConfigs[0]).Distinct().Count());
        // The JSON has no DisplayID, so "1-1" is worked out while loading. Numbering a shared
        // level from several games at once could spoil it.
        Assert.All(sets, set => Assert.Equal("1-1", set.CopyConfigs[0].DisplayID));
    }
}
