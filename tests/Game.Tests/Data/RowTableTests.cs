/*
 * Small JSON tables are put into the stage's assets and read back through TableManager, which
 * turns a file into typed rows, and through DataVisiter, which searches those rows. A test writes
 * its files under configs/home before it asks for the rows, because the managers look there for
 * the table behind a row type. The last test adds a folder on disk with InitLocation, whose files
 * stand in front of the assets.
 */
using Quillo.Engine.Tests;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Data.Rows.Story;

namespace Quillo.Game.Tests.Data;

public sealed class RowTableTests : StageTest
{
    private static DataVisiter Data => Manager<DataVisiter>.Instance;

    [Theory]
    [InlineData("""[{"id":1,"name":"Rosa"}]""", 1, "Rosa")]
    [InlineData("""{"remark":[1],"v":[{"id":1,"name":"Rosa"}]}""", 1, "Rosa")]
    [InlineData("""[{"ID":1,"Name":"Rosa","unknown":{}}]""", 0, "")]
    public void A_file_is_a_list_or_holds_one_and_its_members_match_letter_by_letter(string json, int id, string name)
    {
        // In the third case "ID" and "Name" differ in case from id and name, so the row exists but
        // keeps its defaults, 0 and an empty name.
        Assets["configs/home/story_role.json"] = json;

        var row = Assert.Single(Manager<TableManager>.Instance.GetTable<TableStory_Role>());

        Assert.Equal((id, name), (row.id, row.name));
    }

    [Fact]
    public void The_first_row_of_an_id_counts_and_a_missing_table_has_no_rows()
    {
        Assets["configs/home/room.json"] = """[{"id":5,"Room_Name":"a"},{"id":5,"Room_Name":"b"}]""";

        Assert.Equal("a", Manager<TableManager>.Instance.GetTableByID<TableRoom>(5)!.Room_Name);
        Assert.Equal("a", Data.GetRoomCfg(5)!.Room_Name);
        Assert.Null(Data.GetRoomCfg(6));
        Assert.Null(Data.GetTableStory(1));
        // Neither table was written here, and the lookups answer with 0 and an empty text instead
        // of failing.
        Assert.Equal((0, ""), (Data.GetGlobalNumberConfig("coins"), Data.GetGlobalStringConfig("path")));
    }

    [Fact]
    public void Searches_go_through_the_rows_in_order()
    {
        Assets["configs/home/pad_scale.json"] =
            """[{"id":1,"Prefab_Name":"Store","Prefab_Scale":0.9},{"id":2,"Prefab_Name":"BigStore","Prefab_Scale":0.5}]""";
        Assets["configs/home/guide.json"] =
            """[{"id":4,"trigger_type":2},{"id":7,"trigger_type":2,"trigger_param":"12"},{"id":8,"trigger_type":2,"trigger_param":"12"}]""";
        Assets["configs/home/room_node.json"] =
            """[{"id":3,"Nod_Room_ID":1},{"id":1,"Nod_Room_ID":2},{"id":2,"Nod_Room_ID":1}]""";

        // The path has to end with the prefab's name. "Common/BigStore" ends with both "Store" and
        // "BigStore", and the earlier row wins with 0.9. "Common/StoreUI" contains "Store" but
        // does not end with it, so nothing is found.
        Assert.Equal(0.9f, Data.GetTablePadScale("Common/BigStore")!.Prefab_Scale);
        Assert.Null(Data.GetTablePadScale("Common/StoreUI"));
        // Rows 7 and 8 both fit type 2 with "12", and the first is taken. With null the answer is
        // row 4, which has no parameter.
        Assert.Equal(7, Data.GetTableGuide(2, "12")!.id);
        Assert.Equal(4, Data.GetTableGuide(2, null)!.id);
        // The nodes of room 1 keep the order of the file, 3 before 2, and are not sorted by id.
        Assert.Equal([3, 2], Data.GetRoomNodeCfg(1)!.Select(node => node.id));
    }

    [Fact]
    public void Player_levels_beyond_the_number_of_rows_are_left_out()
    {
        Assets["configs/home/user_level.json"] = """[{"id":1},{"id":2},{"id":5}]""";
        ExpectsProblems = true;

        // The limit is the number of rows, here 3, not the highest id. Level 5 lies above it and
        // is dropped with a log entry, while 1 and 2 stay.
        Assert.Equal([1u, 2u], Data.GetUserLevelCfg().Keys);
        Assert.Contains(Log, entry => entry.Text == "TableUser_Level id wrong, level id(5) is larger than table size(3)");
    }

    [Fact]
    public void A_designer_tries_a_table_from_a_folder()
    {
        var folder = Directory.CreateTempSubdirectory("test-tables");
        Assets["configs/home/room.json"] = """[{"id":1}]""";
        Assets["configs/home/story.json"] = """[{"id":2}]""";
        File.WriteAllText(Path.Combine(folder.FullName, "room.json"), """[{"id":9}]""");
        var tables = Manager<TableManager>.Instance;
        // The folder holds a room.json but no story.json, so rooms come from the folder and
        // stories still from the assets.
        tables.InitLocation("configs/home", folder.FullName);

        Assert.Equal(9, Assert.Single(tables.GetTable<TableRoom>()).id);
        Assert.Equal(2, Assert.Single(tables.GetTable<TableStory>()).id);

        // The broken file is noticed although the table was read before, so a changed file in the
        // folder takes effect at the next GetTable. As it can't be parsed, the packaged row 1
        // comes back and the log names the file.
        File.WriteAllText(Path.Combine(folder.FullName, "room.json"), "[{]");
        Assert.Equal(1, Assert.Single(tables.GetTable<TableRoom>()).id);
        Assert.Contains(Log, entry => entry.Text.Contains("room.json can't be tried", StringComparison.Ordinal));
        ExpectsProblems = true;
        folder.Delete(recursive: true);
    }
}
