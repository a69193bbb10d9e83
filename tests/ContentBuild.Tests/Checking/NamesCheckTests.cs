/*
 * Checks that a wrong name in a table is found, told with its line and, where there is one,
 * answered with the nearest right name. The constructor copies the sheets and JSON tables of the
 * game into a temporary project, and the tests spoil a copy there. A misspelling goes through a
 * build of its sheet and then through NamesCheck, both writing to one log, while the tests about
 * dishes run MenusCheck straight on the copies. One last test runs NamesCheck on the unspoilt
 * game.
 */
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Checking;
using Quillo.ContentBuild.Checking.Names;
using Quillo.ContentBuild.Tables;

namespace Quillo.ContentBuild.Tests.Checking;

/// <summary>Misspells what the tables of the game name.</summary>
public sealed class NamesCheckTests : IDisposable
{
    /// <summary>
    /// Shared by the cases and only read, since a change here would touch the real tables.
    /// </summary>
    private static readonly ContentFolders Game = ContentFolders.Find(AppContext.BaseDirectory);

    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("names");

    /// <summary>The tables here, and all else as the game has it.</summary>
    private ContentFolders Folders => ContentFolders.Find(_project.FullName, Game.Output);

    /// <summary>
    /// Runs anew for each case, because xUnit makes an instance for each one, so a mistake planted
    /// by one case is gone in the next. The copies keep their relative paths, because the log names
    /// a file by its path within the project.
    /// </summary>
    public NamesCheckTests()
    {
        foreach (var (folder, name) in new[] { ("content/tables", "*.sheet"), ("content/rooms", "room.json"), ("src/Game", "*.json"), ("src/Server/Api", "*.json") })
        {
            // The source folders may also hold what a compile puts out, and JSON files from there
            // are not wanted among the tables.
            foreach (var file in Directory.GetFiles(Path.Combine(Game.Root, folder), name, SearchOption.AllDirectories).Where(static file => !file.Contains("/obj/") && !file.Contains("/bin/")))
            {
                var copy = Path.Combine(_project.FullName, Path.GetRelativePath(Game.Root, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
        }
    }

    /// <summary>
    /// A case gives a file, the text to find, what replaces it and a part of the expected message.
    /// The text to find often takes in a bar, a space or a neighbouring cell, so that its first
    /// occurrence is the right one. A misspelt heading may be told from either side: "Tpye" is a
    /// column that nobody knows, while "Shlef" shows up as the missing column "Shelf".
    /// </summary>
    [Theory]
    [InlineData("content/tables/game/goals.sheet", "| combocoin ", "| combocion ", "[task] \"combocion\" under \"Type\" is no task kind: the nearest is \"combocoin\".")]
    [InlineData("content/tables/game/store.sheet", "| shop_ticket", "| shop_tiket", "\"shop_tiket\" under \"Image\" is no picture in UIStore: the nearest is \"shop_ticket\".")]
    [InlineData("content/tables/home/rooms.sheet", "&key.Room_10003 | room", "&key.Rom_10003 | room", "\"&key.Rom_10003\" under \"Room_Name\" is no text: the nearest is \"&key.Room_10003\".")]
    [InlineData("content/tables/offers/cookingfund.sheet", "[1, 2, 3]", "[1, 2, 1033]", "\"1033\" under \"RewardItemList1\" is no reward: the nearest is \"103\".")]
    [InlineData("content/tables/guides/levels.sheet", "\"1043\"", "\"1044\"", "\"1044\" under \"TriggerValue1\" is no level: the nearest is \"1")]
    [InlineData("content/tables/restaurants/1-burger-diner.sheet", "fries 3, burger", "frise 3, burger", "There is no food \"frise\": the nearest is \"fries\".")]
    [InlineData("content/tables/game/settings.sheet", "RateUsUnlockLevel                  = 1081", "RateUsUnlockLevel = 1069", "\"1069\" under \"RateUsUnlockLevel\" is no level")]
    [InlineData("content/tables/game/goals.sheet", "| 0    | &key.Card_letter_name ", "| 3    | &key.Card_letter_name ", "\"3\" under \"Type\" is no award kind")]
    [InlineData("content/tables/home/story.sheet", "1000106 | 1000107", "1000106 | 1000170", "\"1000170\" under \"next_id\" is no story")]
    [InlineData("content/tables/home/rooms.sheet", "10201      | 0", "10299      | 0", "\"10299\" under \"Start_Node\" is no place")]
    [InlineData("content/tables/windows/friends.sheet", "| [\"Common/Set\"]", "| [\"Common/Sett\"]", "\"Common/Sett\" under \"Friends\" is no window: the nearest is \"Common/Set\".")]
    [InlineData("content/tables/restaurants/5-ice-cream-parlour.sheet", "cooking begins = ", "cooking begins = sfx_hiss_", "under \"cooking begins\" is no sound")]
    [InlineData("content/tables/albums/harvest.sheet", "| hedgehog ", "| hegdehog ", "is no picture in ThanksGivingAtlas: the nearest is \"hedgehog\".")]
    [InlineData("content/tables/worlds/worlds.sheet", "\"dino\"", "\"dion\"", "\"dion\" under \"Regulars\" is no guest: the nearest is \"dino\".")]
    [InlineData("content/tables/game/rewards.sheet", "| coin | 100 ", "| coni | 100 ", "\"coni\" under \"Type\" is no value that the game knows: the nearest is \"coin\".")]
    [InlineData("src/Game/Activities/Endless/EndlessMode.json", "102,300#6,1", "102,300#66,1", "\"66\" under \"DailyReward1\" is no reward")]
    [InlineData("src/Game/Activities/Endless/EndlessMode.json", "\"114\": 1", "\"1114\": 1", "\"1114\" under \"activityupgrade\" is no upgrade: the nearest is")]
    [InlineData("src/Game/Offers/SalePacks/SalePack.json", "\"SaleConfigId\": 3", "\"SaleConfigId\": 4", "\"4\" under \"SaleConfigId\" is no row of [config]")]
    [InlineData("src/Server/Api/Calendar/calendar.json", "\"MysteryBox\"", "\"MisteryBox\"", "\"MisteryBox\" under \"Event\" is no row of [events]: the nearest is \"MysteryBox\".")]
    [InlineData("src/Server/Api/Letters/letters.json", "\"coin_1\": 200", "\"coin\": 200", "\"coin\" under \"Rewards\" is no row of [game/rewards]: the nearest is \"coin_1\".")]
    [InlineData("content/tables/windows/friends.sheet", "Common/Mail ", "Common/Mial ", "the nearest is \"Common/Mail\".")]
    [InlineData("content/tables/home/popups.sheet", "| CheckDailyBonus ", "| CheckDialyBonus ", "\"CheckDialyBonus\" under \"PopUiEnum\" is no pop step: the nearest is \"CheckDailyBonus\".")]
    [InlineData("content/tables/restaurants/4-harbour-bar.sheet", "| GreenTea ", "| GreenTee ", "\"GreenTee\" under \"picture\" is no template: the nearest is \"GreenTea\".")]
    [InlineData("content/tables/restaurants/1-burger-diner.sheet", "| 9-1   | Burger", "| 77-1  | Burger", "\"77-1\" under \"opens\" is no level: the nearest is \"7-1\".")]
    [InlineData("content/tables/game/goals.sheet", "| Type              | Category", "| Tpye              | Category", "There is no column \"Tpye\": the nearest is \"Type\".")]
    [InlineData("content/tables/gallery/album.sheet", "| BagPrice ", "| BagPirce ", "There is no column \"BagPirce\": the nearest is \"BagPrice\".")]
    [InlineData("content/tables/gallery/cards.sheet", "| Shelf ", "| Shlef ", "[cards] has no column \"Shelf\": the nearest is \"Shlef\".")]
    [InlineData("content/tables/game/settings.sheet", "MaxUserEnergy ", "MaxUserEnregy ", "There is no column \"MaxUserEnregy\": the nearest is \"MaxUserEnergy\".")]
    [InlineData("content/tables/restaurants/2-pizzeria.sheet", "| keeps for ", "| kepes for ", "[cookers] has no column \"keeps for\": the nearest is \"kepes for\".")]
    [InlineData("content/tables/restaurants/2-pizzeria.sheet", "| gathers ", "| gahters ", "There is no column \"gahters\": the nearest is \"Gathers\".")]
    [InlineData("content/tables/home/popups.sheet", "[popuisort]", "[popuisrot]", "There is no table [popuisrot]: the nearest is \"popuisort\".")]
    [InlineData("content/tables/game/rewards.sheet", "[rewards]", "[rewarsd]", "There is no table [rewarsd]: the nearest is \"rewards\".")]
    [InlineData("content/tables/guests/figures.sheet", "queen, ", "quene, ", "There is no table [quene]: the nearest is \"queen\".")]
    [InlineData("content/tables/restaurants/203-lunch-box-train.sheet", "[orders]", "[ordres]", "There is no table [ordres]: the nearest is \"orders\".")]
    [InlineData("content/tables/restaurants/3-greenhouse-cafe.sheet", "[slots]", "[slost]", "There is no table [slots]: the nearest is [slost].")]
    [InlineData("content/tables/worlds/worlds.sheet", "[world1]", "[wolrd1]", "There is no table [wolrd1]: the nearest is \"world1\".")]
    [InlineData("content/tables/game/cooking.sheet", "| true ", "| treu ", "\"treu\" under \"Display\" is not of the kind that the game reads there: the nearest is \"true\".")]
    [InlineData("content/tables/home/popups.sheet", "| Earned ", "| Earend ", "\"Earend\" under \"Kind\" is not of the kind that the game reads there: the nearest is \"Earned\".")]
    [InlineData("content/tables/game/settings.sheet", "MaxUserEnergy                      = 5", "MaxUserEnergy = five", "\"five\" under \"MaxUserEnergy\" is not of the kind")]
    [InlineData("content/tables/game/settings.sheet", "MaxUserEnergy                      = 5", "MaxUserEnergy = 5.5", "\"5.5\" under \"MaxUserEnergy\" is not of the kind")]
    [InlineData("content/tables/restaurants/6-fish-grill.sheet", "| FishBox ", "| FihsBox ", "\"FihsBox\" under \"node\" is no node: the nearest is \"FishBox\".")]
    [InlineData("content/tables/guests/figures.sheet", "walk_angry ", "wakl_angry ", "\"wakl_angry\" under \"AnimationId\" is no guest action: the nearest is \"walk_angry\".")]
    [InlineData("content/tables/guests/figures.sheet", "| Loop", "| Lopo", "There is no column \"Lopo\": the nearest is \"Loop\".")]
    [InlineData("content/tables/restaurants/2-pizzeria.sheet", ", upgrade 1", ", upgraed 1", "There is no level \"upgraed 1\": the nearest is \"upgrade 1\".")]
    [InlineData("content/tables/restaurants/3-greenhouse-cafe.sheet", "| 3.0 | 42 ", "|     | 42 ", "\"\" under \"gap\" is not a number.")]
    [InlineData("src/Game/Activities/MysteryBox/MysteryBox.json", "\"ItemWeight\"", "\"ItemWieght\"", "There is no column \"ItemWieght\": the nearest is \"ItemWeight\".")]
    public void A_typo_is_told_once_with_its_line(string path, string name, string misspelt, string reason)
    {
        var file = Path.Combine(_project.FullName, path);
        var text = File.ReadAllText(file);
        // If the text is no longer in the file, IndexOf gives -1 and the slice below throws, so a
        // case that has gone stale fails instead of running without its mistake.
        var at = text.IndexOf(name, StringComparison.Ordinal);
        File.WriteAllText(file, text[..at] + misspelt + text[(at + name.Length)..]);

        using var log = new StringWriter();
        // For a file that is no input of TableStep the plan is empty, and the message has to come
        // from NamesCheck alone.
        var builder = new Builder(ContentFolders.Find(_project.FullName), [new OneSheetStep(file)], log);
        builder.Run();
        // The check reports into the problem log of the builder, so the findings of both stages
        // meet in one text, where the single match below shows that they don't both tell the same
        // mistake. Folders takes the built output from the game, not from the build above.
        Checker.Run([new NamesCheck()], Folders, builder.Problems);

        var line = text[..at].Count(static letter => letter == '\n') + 1;
        // The ": " picks out the lines that tell a problem; Single fails on none as well as on
        // two.
        var told = Assert.Single(log.ToString().Split('\n'), static told => told.Contains(": "));
        Assert.StartsWith($"{path}:{line}: ", told);
        Assert.Contains(reason, told);
    }

    /// <summary>Its property may come later, and then the sheet is read in another way without having changed.</summary>
    [Fact]
    public void A_sheet_with_an_unknown_column_is_read_again_by_the_next_build()
    {
        var file = Path.Combine(_project.FullName, "content/tables/game/rewards.sheet");
        // The first build has something to log and the second finds nothing to do. After the
        // renaming the second build must speak again, because the result of a sheet with an
        // unknown column may not count as finished.
        Assert.Equal([true, false], Builds());
        File.WriteAllText(file, File.ReadAllText(file).Replace("| Arg1 |", "| Arg2 |"));
        Assert.Equal([true, true], Builds());

        // This is an iterator, so the builds run while Assert.Equal walks through it, the first
        // pair before the sheet is changed and the second pair after. They share the temporary
        // project, so what one build leaves on disk is there for the next.
        IEnumerable<bool> Builds()
        {
            for (var build = 1; build <= 2; build++)
            {
                // Each build gets its own log, or the words of the first would make the second
                // look busy too.
                using var log = new StringWriter();
                new Builder(ContentFolders.Find(_project.FullName), [new OneSheetStep(file)], log).Run();
                yield return log.ToString().Length > 0;
            }
        }
    }

    [Fact]
    public void A_dish_that_can_t_be_made_is_told_with_its_level()
    {
        var file = Path.Combine(_project.FullName, "content/tables/restaurants/1-burger-diner.sheet");
        // Takes out the rows that provide cheese, so the cheeseburger still asks for it but
        // nothing gives it.
        File.WriteAllLines(file, File.ReadAllLines(file).Where(static line => !line.Contains("| CheeseTray ") && !line.Contains("CheeseTrayClosed")));

        var problem = Assert.Single(new MenusCheck().Run(Folders));

        Assert.Equal("The dish \"cheeseburger\" of level 3-1 needs \"cheese\", which has neither a source nor a cooker.", problem.Reason);
        // The problem counts lines from 1 and ElementAt from 0. The file is read after the rows
        // were taken out, so the line is that of the shortened sheet.
        Assert.StartsWith("3-1 ", File.ReadLines(file).ElementAt(problem.Line - 1));
    }

    [Fact]
    public void A_food_that_is_made_of_itself_is_told_too()
    {
        var file = Path.Combine(_project.FullName, "content/tables/restaurants/1-burger-diner.sheet");
        // The cooker now takes patty to make patty, a ring without a beginning. The check must see
        // that no source feeds it, and must not follow the ring for ever.
        File.WriteAllText(file, File.ReadAllText(file).Replace("| patty-raw > patty ", "| patty > patty "));
        Assert.Contains("needs \"patty\"", Assert.Single(new MenusCheck().Run(Folders)).Reason);
    }

    /// <summary>
    /// Guards the real tables: a wrong name added to them fails here, without any planted mistake.
    /// </summary>
    [Fact]
    public void All_names_in_the_tables_of_the_game_exist() => Assert.Empty(new NamesCheck().Run(Game));

    public void Dispose() => _project.Delete(recursive: true);

    /// <summary>Builds what a sheet becomes, and nothing for a file that the build does not read.</summary>
    private sealed class OneSheetStep(string sheet) : IBuildStep
    {
        /// <summary>
        /// GetFullPath brings the path into one form, because the inputs are compared as text.
        /// Leaving out the other jobs also keeps their messages out of the log, which the tests
        /// read as being about this sheet alone.
        /// </summary>
        public IEnumerable<BuildJob> Plan(ContentFolders folders) => new TableStep().Plan(folders).Where(job => job.Inputs.Contains(Path.GetFullPath(sheet)));
    }
}
