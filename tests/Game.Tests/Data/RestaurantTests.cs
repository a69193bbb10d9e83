/*
 * Checks what MapConfigManager works out while loading: the number shown for a level, its count
 * through the game, the world of a map, and cookers merged from several rows. WriteWorlds and
 * Write put small tables in place, and LoadTables must come after them, because the numbers depend
 * on all the maps together. Number then reads the two results for one level.
 */
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.Tests.Data;

public sealed class RestaurantTests : GameTest
{
    private static MapConfigManager Maps => Manager<MapConfigManager>.Instance;

    [Fact]
    public void Cells_are_counted_within_the_world_and_within_the_game()
    {
        WriteWorlds([1, 2], [3]);
        Write(1, new MapTables { CopyConfigs = Levels(1, cells: 10) });
        Write(2, new MapTables { CopyConfigs = Levels(2, cells: 15) });
        Write(3, new MapTables { CopyConfigs = Levels(3, cells: 2) });
        LoadTables();

        // Map 1 has ten cells, so the first cell of map 2 is shown as 11. Map 3 opens the second
        // world and is shown as 1 again, while its count goes on: 10 + 15 + 1 = 26.
        Assert.Equal(("1-1", 1), Number(1011));
        Assert.Equal(("10-3", 10), Number(1103));
        Assert.Equal(("11-1", 11), Number(2011));
        Assert.Equal(("1-1", 26), Number(3011));
        // Map 4 is in no world, which gives -1.
        Assert.Equal((1, 2, -1), (Maps.GetOwnWorld(2), Maps.GetOwnWorld(3), Maps.GetOwnWorld(4)));
    }

    /// <summary>The restaurant after it goes on from its count, which is odd but settled.</summary>
    [Fact]
    public void The_food_street_counts_for_itself()
    {
        Assets["configs/home/fs_info.json"] = """[{"id":1,"Cooking_Id":2}]""";
        WriteWorlds([1, 2, 3]);
        Write(1, new MapTables { CopyConfigs = Levels(1, cells: 5) });
        Write(2, new MapTables { CopyConfigs = Levels(2, cells: 2) });
        Write(3, new MapTables { CopyConfigs = Levels(3, cells: 1) });
        LoadTables();

        // Map 2 is the food street and starts at 1 despite the five cells before it. Map 3 goes on
        // from its two cells, 2 + 1 = 3, and not from 5 + 2 + 1 = 8.
        Assert.Equal(("1-1", 1), Number(2011));
        Assert.Equal(("3-1", 3), Number(3011));
    }

    [Fact]
    public void Rows_of_one_area_become_one_cooker_however_often_they_are_loaded()
    {
        WriteWorlds([1]);
        // Two rows share area 5, with another row between them, so merging cannot rely on
        // neighbours. Food 102 has no ingredients, and 999 is no food in the table.
        Write(1, new MapTables
        {
            FoodConfigs = [new FoodConfig { Id = 101, Ingredients = [7, 8] }, new FoodConfig { Id = 102 }],
            CookRegionConfigs =
            [
                new CookRegionConfig { AreaId = 5, SupplyMaterial = 101, PhaseFormulaId1 = 1, PhaseTime1 = [3, 2, 1] },
                new CookRegionConfig { AreaId = 6, SupplyMaterial = 999, PhaseFormulaId1 = 3 },
                new CookRegionConfig { AreaId = 5, SupplyMaterial = 102, PhaseFormulaId1 = 2, PhaseTime1 = [9, 9, 9] },
            ],
        });
        // Loaded twice on purpose: lists that were added to instead of built anew would hold each
        // entry twice.
        LoadTables();
        LoadTables();

        var cookers = Maps.MapConfigDict[1].CookRegionConfigs;
        Assert.Equal([5, 6], cookers.Select(cooker => cooker.AreaId));
        Assert.True(cookers[0].IsCombinedFoodCook);
        Assert.Equal([101, 102], cookers[0].SupplyMaterialList);
        Assert.Equal([1, 2], cookers[0].PhaseFormulaId1_List);
        // Food 101 brings its ingredients 7 and 8, while 102, having none, stands for itself.
        Assert.Equal([7, 8, 102], cookers[0].IngredientsList);
        // Times are not joined: the first row of the area gives them, and [9, 9, 9] is dropped.
        Assert.Equal([3, 2, 1], cookers[0].PhaseTime1);
        Assert.False(cookers[1].IsCombinedFoodCook);
        Assert.Empty(cookers[1].IngredientsList);
    }

    /// <summary>
    /// The map id is the level id without its last three digits: 1103 / 1000 = 1.
    /// </summary>
    private static (string, int) Number(int levelId)
    {
        var level = Maps.MapConfigDict[levelId / 1000].GetCopyConfig(levelId)!;
        return (level.DisplayID, level.GlobalIdx);
    }

    /// <summary>
    /// Each array becomes one world, numbered from 1 in the order given: [1, 2], [3] puts maps 1
    /// and 2 into world 1 and map 3 into world 2.
    /// </summary>
    private void WriteWorlds(params int[][] maps)
    {
        Write(new GameTables { GlobalConfigs = [new GlobalConfig()] });
        Write(new WorldTables
        {
            Worlds = [.. maps.Select((ids, index) => new WorldConfig
            {
                WorldId = index + 1,
                MapConfigs = [.. ids.Select(id => new WorldMapConfig { MapId = id })],
            })],
        });
    }
}
