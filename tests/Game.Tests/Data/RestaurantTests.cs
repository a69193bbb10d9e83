using System.Text.Json;
using Quillo.Engine.Tests;
using Quillo.Game.Data;

namespace Quillo.Game.Tests.Data;

public sealed class RestaurantTests : StageTest
{
    private static MapConfigManager Maps => Manager<MapConfigManager>.Instance;

    [Fact]
    public void Cells_are_counted_within_the_world_and_within_the_game()
    {
        WriteWorlds([1, 2], [3]);
        WriteLevels(map: 1, cells: 10);
        WriteLevels(map: 2, cells: 15);
        WriteLevels(map: 3, cells: 2);

        Assert.Equal(("1-1", 1), Number(1011));
        Assert.Equal(("10-3", 10), Number(1103));
        Assert.Equal(("11-1", 11), Number(2011));
        Assert.Equal(("1-1", 26), Number(3011));
        Assert.Equal((1, 2, -1), (Maps.GetOwnWorld(2), Maps.GetOwnWorld(3), Maps.GetOwnWorld(4)));
    }

    /// <summary>The restaurant after it goes on from its count, which is odd but settled.</summary>
    [Fact]
    public void The_food_street_counts_for_itself()
    {
        Assets["configs/home/fs_info.json"] = """[{"id":1,"Cooking_Id":2}]""";
        WriteWorlds([1, 2, 3]);
        WriteLevels(map: 1, cells: 5);
        WriteLevels(map: 2, cells: 2);
        WriteLevels(map: 3, cells: 1);

        Assert.Equal(("1-1", 1), Number(2011));
        Assert.Equal(("3-1", 3), Number(3011));
    }

    [Fact]
    public void Rows_of_one_area_become_one_cooker_and_leave_the_shared_tables_alone()
    {
        WriteWorlds([1]);
        Assets["Configs/Cooking/Map1Config/mapconfigs.json"] = JsonSerializer.Serialize(
            new MapTables
            {
                FoodConfigs = [new FoodConfig { Id = 101, Ingredients = [7, 8] }, new FoodConfig { Id = 102 }],
                CookRegionConfigs =
                [
                    new CookRegionConfig { AreaId = 5, SupplyMaterial = 101, PhaseFormulaId1 = 1, PhaseTime1 = [3, 2, 1] },
                    new CookRegionConfig { AreaId = 6, SupplyMaterial = 999, PhaseFormulaId1 = 3 },
                    new CookRegionConfig { AreaId = 5, SupplyMaterial = 102, PhaseFormulaId1 = 2, PhaseTime1 = [9, 9, 9] },
                ],
            },
            TableSetJson.Default.MapTables);
        Load();
        Load();

        var cookers = Maps.MapConfigDict[1].CookRegionConfigs;
        Assert.Equal([5, 6], cookers.Select(cooker => cooker.AreaId));
        Assert.True(cookers[0].IsCombinedFoodCook);
        Assert.Equal([101, 102], cookers[0].SupplyMaterialList);
        Assert.Equal([1, 2], cookers[0].PhaseFormulaId1_List);
        Assert.Equal([7, 8, 102], cookers[0].IngredientsList);
        Assert.Equal([3, 2, 1], cookers[0].PhaseTime1);
        Assert.False(cookers[1].IsCombinedFoodCook);
        Assert.Empty(cookers[1].IngredientsList);
    }

    private static (string, int) Number(int levelId)
    {
        if (Maps.MapConfigSets.Count == 0)
            Load();
        var level = Maps.MapConfigDict[levelId / 1000].GetCopyConfig(levelId)!;
        return (level.DisplayID, level.GlobalIdx);
    }

    private static void Load()
    {
        Manager<WorldConfigManager>.Instance.InitConfigs();
        Maps.InitConfigs();
    }

    private void WriteWorlds(params int[][] maps) =>
        Assets["Configs/Cooking/WorldConfig/world.json"] = JsonSerializer.Serialize(
            new WorldTables
            {
                Worlds = [.. maps.Select((ids, index) => new WorldConfig
                {
                    WorldId = index + 1,
                    MapConfigs = [.. ids.Select(id => new WorldMapConfig { MapId = id })],
                })],
            },
            TableSetJson.Default.WorldTables);

    private void WriteLevels(int map, int cells) =>
        Assets[$"Configs/Cooking/Map{map}Config/mapconfigs.json"] = JsonSerializer.Serialize(
            new MapTables
            {
                CopyConfigs = [.. Enumerable.Range(0, cells * 3)
                    .Select(index => new CopyConfig { LevelId = map * 1000 + (index / 3 + 1) * 10 + index % 3 + 1 })],
            },
            TableSetJson.Default.MapTables);
}
