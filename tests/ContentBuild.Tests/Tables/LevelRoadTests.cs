/*
 * Loads the built tables into the game's own managers and follows the levels of the main road from
 * cell to cell. The tables are shared by the class, but each test gets a stage of its own from the
 * constructor, and Dispose takes it down.
 */
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Game;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI.Common;

namespace Quillo.ContentBuild.Tests.Tables;

/// <summary>Goes along the levels of the game itself.</summary>
public sealed class LevelRoadTests : IClassFixture<BuiltTables>, IDisposable
{
    private readonly Stage _stage;

    public LevelRoadTests(BuiltTables tables)
    {
        // The stage comes first, because it carries the folder from which the managers load their
        // tables.
        _stage = new Stage(new StageOptions { Assets = new FolderAssets(tables.Folder) });
        new StorageSubSystem().Init();
        Manager<GameConfigManager>.Instance.InitConfigs();
        Manager<WorldConfigManager>.Instance.InitConfigs();
        Manager<MapConfigManager>.Instance.InitConfigs();
    }

    [Fact]
    public void Players_count_the_cells_of_the_first_world_from_1_on()
    {
        var world = Manager<WorldConfigManager>.Instance.WorldConfigs[0];
        var names = Levels(world).Select(CommonUtils.GetDisplayIDByLevelId);

        // With two cells this expects 1-1, 1-2, 1-3, 2-1, 2-2, 2-3, so a cell with more or fewer
        // than three levels fails too.
        Assert.Equal(Enumerable.Range(1, world.MaxLevelAmount).SelectMany(cell => new[] { $"{cell}-1", $"{cell}-2", $"{cell}-3" }), names);
    }

    /// <summary>The second and third level of the first cell open once they are passed: the world shows them itself.</summary>
    [Fact]
    public void Every_cell_opens_with_the_one_before()
    {
        // The list runs through all worlds, so the last cell of one is paired with the first cell
        // of the next. Zip stops at the shorter side, which leaves the very last cell without a
        // partner.
        var firsts = Manager<WorldConfigManager>.Instance.WorldConfigs.SelectMany(Levels).Where(level => CommonUtils.GetSubLevelFromLevelId(level) == 1).ToList();
        foreach (var (level, next) in firsts.Zip(firsts.Skip(1)))
        {
            // Progress adds up over the loop: at this point only the first levels of earlier cells
            // have been passed, and this one must still be closed.
            Assert.False(CommonUtils.IsLevelUnlocked(next), $"{next} is open before {level} is passed");
            CommonUtils.LevelPassed(level);
            Assert.True(CommonUtils.IsLevelUnlocked(next), $"{next} is closed after {level} was passed");
        }
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>The levels of the main road; the Food Street has one of its own.</summary>
    private static IEnumerable<int> Levels(WorldConfig world) =>
        world.MapConfigs.Where(map => !map.IsFs)
            .SelectMany(map => Manager<MapConfigManager>.Instance.MapConfigDict[map.MapId].CopyConfigs)
            .Select(level => level.LevelId);
}
