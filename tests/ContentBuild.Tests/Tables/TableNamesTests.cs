/*
 * Reads the built tables into the types of the game with options that turn an unknown column into
 * an exception, where System.Text.Json would otherwise skip it. The tests differ in how they find
 * the type for a table: it is given in the row, fixed in the code or derived from the name of the
 * file. Strict makes the options for all of them.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Worlds;

namespace Quillo.ContentBuild.Tests.Tables;

/// <summary>A column that the game does not know would be ignored in silence.</summary>
public sealed class TableNamesTests(BuiltTables tables) : IClassFixture<BuiltTables>
{
    [Theory]
    [InlineData("Configs/Cooking/CommonConfig/game.json", typeof(GameTables))]
    [InlineData("Configs/Cooking/CommonConfig/dynamiclevel.json", typeof(DynamicLevelTables))]
    [InlineData("Configs/Cooking/Map1Config/mapconfigs.json", typeof(MapTables))]
    [InlineData("Configs/Cooking/Map2Config/mapconfigs.json", typeof(MapTables))]
    [InlineData("Configs/Cooking/Map3Config/mapconfigs.json", typeof(MapTables))]
    [InlineData("Configs/Cooking/Map4Config/mapconfigs.json", typeof(MapTables))]
    [InlineData("Configs/Cooking/Map201Config/mapconfigs.json", typeof(MapTables))]
    [InlineData("Configs/Cooking/Map202Config/mapconfigs.json", typeof(MapTables))]
    [InlineData("Configs/Cooking/Map203Config/mapconfigs.json", typeof(MapTables))]
    public void The_game_knows_every_column_of_a_table_set(string file, Type type)
    {
        var tablesRead = JsonSerializer.Deserialize(tables.Read(file), type, Strict(TableSetJson.Default));

        // This is the opposite direction: a table that the type has but the file lacks stays null
        // and fails.
        Assert.All(type.GetProperties(), table => Assert.NotNull(table.GetValue(tablesRead)));
    }

    [Fact]
    public void The_game_knows_every_column_of_the_worlds()
    {
        using var worlds = JsonDocument.Parse(tables.Read("Configs/Cooking/WorldConfig/world.json"));

        // The results are dropped, since an unknown column already throws while reading. The two
        // tables have different row types, so each is taken out of the document by itself.
        worlds.RootElement.GetProperty("worlds").Deserialize<IReadOnlyList<WorldConfig>>(Strict(TableSetJson.Default));
        worlds.RootElement.GetProperty("world1").Deserialize<IReadOnlyList<WorldMapConfig>>(Strict(TableSetJson.Default));
    }

    [Fact]
    public void The_game_knows_every_column_of_the_home()
    {
        // The key is the class name in small letters without "table", so a class ShopTable would
        // answer for shop.json. A file without such a class fails at the lookup, and two classes
        // with the same key fail here.
        var rowTypes = typeof(TableBase).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(TableBase)))
            .ToDictionary(type => type.Name.ToLowerInvariant().Replace("table", ""), type => typeof(List<>).MakeGenericType(type));

        Assert.All(tables.Files("configs/home", "*.json"), file =>
            JsonSerializer.Deserialize(File.ReadAllText(file), rowTypes[Path.GetFileNameWithoutExtension(file)], Strict(TableRowJson.Default)));
    }

    /// <summary>
    /// Works on a copy, which keeps the type information of the context and leaves its own options
    /// as they are.
    /// </summary>
    private static JsonSerializerOptions Strict(JsonSerializerContext context) =>
        new(context.Options) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };
}
