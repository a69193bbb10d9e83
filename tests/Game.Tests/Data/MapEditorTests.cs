/*
 * Loads a kitchen layout from json and checks that a response region is the same rectangle
 * whichever of its corners comes first.
 */
using System.Numerics;
using Quillo.Engine.Tests;
using Quillo.Game.Data.MapEditor;

namespace Quillo.Game.Tests.Data;

public sealed class MapEditorTests : StageTest
{
    [Fact]
    public void The_corners_of_a_region_may_come_in_any_order()
    {
        Assets["Configs/Cooking/MapEditor/map2.json"] = """
            {"supplyAreas": [{"AreaId": 5, "responseregions": [{"x": 1, "y": 2, "x1": 5, "y1": 8}, {"x": 5, "y": 8, "x1": 1, "y1": 2}]}]}
            """;

        // Only map2 is supplied; the other layouts are reported as problems and stay empty, which
        // the last line counts as three of four.
        ExpectsProblems = true;
        var editor = new GameEditorConfigManager();
        editor.InitConfigs();
        var layout = editor.GameEditorConfigSets[1];

        Assert.Empty(layout.Decorations);
        Assert.All(layout.SupplyAreas[0].ResponseRegions, region =>
        {
            // From the corners (1, 2) and (5, 8) come the size (5 - 1, 8 - 2) = (4, 6) and the
            // centre (3, 5).
            Assert.Equal((new Vector2(1, 2), new Vector2(4, 6), new Vector2(3, 5)), (region.GetMin(), region.GetSize(), region.GetCenter()));
            // The edge belongs to the region: x = 5 is inside, 5.1 is not.
            Assert.True(region.Contains(5, 2));
            Assert.False(region.Contains(5.1f, 2));
        });
        Assert.Equal((4, 3), (editor.GameEditorConfigSets.Count, editor.GameEditorConfigSets.Count(static map => map.SupplyAreas.Count == 0)));
    }
}
