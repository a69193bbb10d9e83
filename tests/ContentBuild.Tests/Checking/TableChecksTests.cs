/*
 * Plants one mistake at a time in a copy of the built tables and checks that TablesCheck names it,
 * with a sheet and line or else with the built file. BuiltTables supplies the good tables to the
 * whole class, and CopyTables puts them into a temporary output folder. Plant runs the checks
 * before and after Set changes a place in one file. The other tests cover the unspoilt tables, a
 * value of the wrong type, and whether each file is read at all.
 */
using System.Text.Json.Nodes;
using Quillo.ContentBuild.Checking.Tables;
using Quillo.ContentBuild.Tests.Tables;

namespace Quillo.ContentBuild.Tests.Checking;

/// <summary>Plants mistakes in the tables of the game itself.</summary>
public sealed class TableChecksTests(BuiltTables tables) : IClassFixture<BuiltTables>, IDisposable
{
    /// <summary>
    /// These are paths within the output folder, without the .json that is added when a file is
    /// opened or compared.
    /// </summary>
    private const string Game = "Configs/Cooking/CommonConfig/game";
    private const string Videos = "Configs/Cooking/CommonConfig/rewardad";
    private const string Worlds = "Configs/Cooking/WorldConfig/world";
    private const string Diner = "Configs/Cooking/Map1Config/mapconfigs";
    private const string Lessons = "Configs/Cooking/GuideConfig/gameguide";
    private const string Guests = "Configs/Cooking/NPCConfig/npc";

    private readonly DirectoryInfo _output = Directory.CreateTempSubdirectory("mistake");

    [Fact]
    public void The_tables_of_the_game_are_sound()
    {
        CopyTables();

        Assert.Empty(RunChecks());
    }

    /// <summary>
    /// A place is a path of names and row numbers from 0, so boosts/2/UnlockLevel means the third
    /// row, which the message calls Id 3. The value is JSON text, so a string brings its own
    /// quotes. A place of one name, such as level, swaps the whole table.
    /// </summary>
    [Theory]
    [InlineData(Game, "global", "[]", "global: the game cannot run without its row")]
    [InlineData(Game, "help", "null", "help: the table is missing")]
    [InlineData(Game, "boosts/3/Id", "12", "boosts: the ids must run from 1 to 10")]
    [InlineData(Game, "boosts/2/UnlockLevel", "1012", "boosts, Id 3: level 1012 opens nothing before it is passed")]
    [InlineData(Game, "comboconfig/1/ComboCount", "5", "comboconfig, Id 2: Id and ComboCount must both be 2")]
    [InlineData(Game, "customer/0/PatientSteps", "[0.5, 0.4, 0.6]", "customer, CutomerId 1: PatientSteps needs 3 rising steps")]
    [InlineData(Game, "rewards/*/Name", "\"coins\"", "coins named 'coins' are never granted")]
    [InlineData(Game, "rounds/1/UnlockFragmentCount", "77", "UnlockFragmentCount is 77, but its levels hold")]
    [InlineData(Game, "rounds/1/LevelRegion", "\"[1031,1031]\"", "restaurant, rounds: they hold")]
    [InlineData(Game, "bundle/*/ShopItemId", "77", "the store has no product 77")]
    [InlineData(Videos, "configrewardad/0/PlaceId", "77", "configrewardad: group 0 has no row for place 0")]
    [InlineData(Worlds, "world1/0/MapId", "9", "worlds: the restaurants of all worlds must have the ids 1 to")]
    [InlineData(Diner, "level/*/LevelPassValue", "0", "level, LevelId 1011: LevelPassValue must be at least 1")]
    [InlineData(Diner, "level", "[{ \"LevelId\": 1011 }]", "level, LevelId 1011: levels come in cells of three: this one must go on to 1013")]
    [InlineData(Diner, "timeline/0/Infos/0/Foods", "[99999]", "timeline, LevelId 1011: a guest orders 99999, which is not servable")]
    [InlineData(Diner, "upgrade/1/Level", "2", "an item needs three rows one after another, of Level 0, 1 and 2")]
    [InlineData(Diner, "food/*/Price", "[1, 2]", "Price needs 3 entries")]
    [InlineData(Diner, "cookareaconfigs/*/AutoStart", "0", "a cooker that takes raw food needs AutoStart 1, or it never begins")]
    [InlineData(Diner, "cookareaconfigs/*/PhaseTime1", "[4]", "PhaseTime1 needs 3 entries")]
    [InlineData(Guests, "dino/6/AnimationId", "\"wlk\"", "dino: the action 'walk_angry' is missing")]
    [InlineData(Lessons, "step/2/DelayEndTime", "5", "step, StepId 103: what a hand asks for ends when it is done")]
    [InlineData(Lessons, "step/2/FinishType", "42", "step, StepId 103: what a hand asks for must end it")]
    [InlineData(Lessons, "step/0/DelayEndTime", "0", "step, StepId 101: what only waits must end by itself at last")]
    [InlineData(Lessons, "step/1/DelayEndTime", "20", "step, StepId 102: who reads slowly must not lose the words")]
    [InlineData(Game, "global/0/SelectStar2LevelPassLevel", "1041", "the guide speaks of a key in level 1042, which has none")]
    [InlineData("configs/home/tamsel_story", "11/trigger_param", "\"1502\"", "id 9: no upgrade begins with 1502")]
    [InlineData("configs/home/global_config_string", "*/value", "\"104,60\"", "room_rv_reward: the button promises 15 minutes")]
    public void A_mistake_is_named_with_its_sheet_and_line(string file, string place, string value, string reason)
    {
        var problem = Plant(file, place, value, reason);

        // The mistake was put into the built JSON, yet the problem must lead to the sheet that the
        // row was written in.
        Assert.EndsWith(".sheet", problem.File);
        Assert.True(problem.Line > 0);
    }

    /// <summary>Nobody has written these rows, or not with that id.</summary>
    [Theory]
    [InlineData(Worlds, "worlds/0/WorldId", "7", "worlds, WorldId 7: worlds are found by their place: the id must be 1")]
    [InlineData(Diner, "level/1/LevelId", "1019", "level, LevelId 1019: levels come in cells of three, in order: this one must be 1012")]
    [InlineData("configs/home/room_node", "0/Node_Cost", "\"1004,100\"", "stars, but all levels together bring")] // with the Food Street's, it would be enough
    [InlineData(Diner, "food/*/FoodHungPoint", "\"\"", "needs a FoodHungPoint to go onto a plate")]
    public void A_mistake_that_stands_in_no_sheet_is_named_with_its_file(string file, string place, string value, string reason) =>
        Assert.EndsWith(file + ".json", Plant(file, place, value, reason).File);

    [Fact]
    public void A_broken_file_is_named_with_its_line()
    {
        CopyTables();
        var path = Path.Combine(_output.FullName, Game + ".json");
        File.WriteAllText(path, "{\n  \"boosts\": [ { \"Id\": \"one\" } ]\n}");

        Assert.Contains(RunChecks(), problem => problem.File == path && problem.Line == 2);
    }

    [Fact]
    public void Each_table_is_read_as_the_game_does()
    {
        CopyTables();
        var files = Directory.GetFiles(_output.FullName, "*.json", SearchOption.AllDirectories)
            .Where(static file => !file.EndsWith("world.json", StringComparison.Ordinal)) // it says which others there are
            .ToArray();
        // A bare 7 is valid JSON but neither an object nor a list, so reading the file as a table
        // must fail.
        foreach (var file in files)
            File.WriteAllText(file, "7");
        // Except leaves the files that no problem names; one left over would be a table that the
        // checks pass by.
        Assert.Empty(files.Except(RunChecks().Select(static problem => problem.File)));
    }

    public void Dispose() => _output.Delete(recursive: true);

    /// <summary>Changes a built table, and returns the problem that was not there before.</summary>
    private Problem Plant(string file, string place, string value, string reason)
    {
        CopyTables();
        var path = Path.Combine(_output.FullName, file + ".json");
        // The reason must be absent beforehand, or a fault already in the tables would pass for
        // the planted one.
        Assert.DoesNotContain(RunChecks(), IsNamed);

        var json = JsonNode.Parse(File.ReadAllText(path))!;
        Set(json, place.Split('/'), value);
        File.WriteAllText(path, json.ToJsonString());

        // One mistake may upset several checks, so other problems are let through. First throws if
        // the expected one is missing, which fails the test.
        return RunChecks().First(IsNamed);

        bool IsNamed(Problem problem) => problem.Reason.Contains(reason);
    }

    /// <summary>
    /// The spread runs the check to its end at once, so a later change to the files can't alter a
    /// result already taken.
    /// </summary>
    private List<Problem> RunChecks() =>
        [.. new TablesCheck().Run(ContentFolders.Find(AppContext.BaseDirectory, _output.FullName))];

    /// <summary>
    /// A test may call this only once, because File.Copy throws if the target exists. The originals
    /// belong to the shared fixture and must stay as they are.
    /// </summary>
    private void CopyTables()
    {
        foreach (var file in tables.Files("", "*.json"))
        {
            var copy = Path.Combine(_output.FullName, Path.GetRelativePath(tables.Folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>Follows names and row numbers; "*" means all rows.</summary>
    private static void Set(JsonNode json, ReadOnlySpan<string> place, string value)
    {
        // A star can't come last: the rest of the place would be empty, and place[0] would throw.
        if (place[0] == "*")
        {
            foreach (var row in json.AsArray())
                Set(row!, place[1..], value);
        }
        else if (place.Length > 1)
        {
            // A list takes a number and an object a name: boosts/3/Id goes into boosts, then into
            // its fourth row, and leaves Id for the last step.
            Set((json is JsonArray rows ? rows[int.Parse(place[0])] : json[place[0]])!, place[1..], value);
        }
        else
        {
            // The last part must be a name, since a list can't be indexed by text. Parsing again
            // for each row matters, because a JsonNode can have only one parent. The text "null"
            // gives a null, which is how the help table goes missing.
            json[place[0]] = JsonNode.Parse(value);
        }
    }
}
