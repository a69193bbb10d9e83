/*
 * The table sets are run through the serializer contexts of TableSetJson alone, without a stage or
 * managers. One test pins how loosely names match and how absent tables look, the other how
 * restaurants are tied to worlds in the written JSON.
 */
using System.Text.Json;
using Quillo.Game.Data;
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.Tests.Data;

public class TableFileTests
{
    [Fact]
    public void Rows_of_large_tables_match_in_any_letter_case_and_missing_tables_are_none()
    {
        var tables = JsonSerializer.Deserialize(
            """{ "boosts": [ { "id": 6, "UNLOCKLEVEL": 1021, "unknown": [1] } ], "shop": [] }""",
            TableSetJson.Default.GameTables)!;

        var boost = Assert.Single(tables.BoostConfigs!);
        // "UNLOCKLEVEL" still fills UnlockLevel, the unknown member is skipped, and the absent
        // name becomes an empty text.
        Assert.Equal((6, 1021, ""), (boost.Id, boost.UnlockLevel, boost.Name));
        // An empty list in the file stays an empty list, whereas a table the file doesn't mention
        // is null, so callers have to tell the two apart.
        Assert.Empty(tables.ShopConfigs!);
        Assert.Null(tables.RoundConfigs);
    }

    [Fact]
    public void Restaurants_belong_to_worlds_by_position()
    {
        var written = JsonSerializer.Serialize(
            new WorldTables
            {
                Worlds =
                [
                    new WorldConfig { WorldId = 1, MapConfigs = [new WorldMapConfig { MapId = 1 }] },
                    new WorldConfig { WorldId = 7, MapConfigs = [new WorldMapConfig { MapId = 2 }] },
                ],
            },
            TableSetJson.Default.WorldTables);
        using var json = JsonDocument.Parse(written);
        // The key counts positions from one: the world with id 7 stands second and its maps are
        // written under "world2", not "world7".
        Assert.Equal(2, json.RootElement.GetProperty("world2")[0].GetProperty("MapId").GetInt32());

        var read = JsonSerializer.Deserialize(written, TableSetJson.Default.WorldTables)!;
        Assert.Equal([1, 2], read.Worlds.Select(world => Assert.Single(world.MapConfigs).MapId));
    }
}
