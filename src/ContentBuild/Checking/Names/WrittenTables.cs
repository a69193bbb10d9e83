using Quillo.ContentBuild.Rooms;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Activities.Packs;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Offers.SalePacks;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>All tables that people write: sheets, the tables of events and rooms, and the lists of the game's server.</summary>
internal static class WrittenTables
{
    private const string Home = "home";

    /// <summary>The table of all events, which go by the names of their files.</summary>
    private const string EventNames = "events";

    /// <summary>What the tables in a folder of sheets are read as. Those of the home have a class each.</summary>
    private static readonly Dictionary<string, Type[]> Folders = new()
    {
        ["ads"] = [typeof(RewardAdTables)],
        ["albums"] = [typeof(GalleryActivityTables)],
        ["bundles"] = [typeof(MoreguestBundleTables)],
        ["difficulty"] = [typeof(DynamicLevelTables)],
        ["energy"] = [typeof(BuyEnergyBundleTables)],
        ["gallery"] = [typeof(GalleryTables), typeof(AlbumSheets)],
        ["game"] = [typeof(GameTables)],
        ["guests"] = [],
        ["guides"] = [typeof(GGTables)],
        ["offers"] = [typeof(CFTables)],
        ["restaurants"] = [typeof(RestaurantColumns)],
        ["windows"] = [typeof(ConflictTables)],
        ["worlds"] = [typeof(WorldTables)],
    };

    /// <summary>Events whose tables do not have a class that is called like their folder.</summary>
    private static readonly Dictionary<string, Type> Events = new()
    {
        ["FiveOffers"] = typeof(PackEventTables),
        ["FoodFestival"] = typeof(PackEventTables),
        ["SalePacks"] = typeof(ServerSaleTables),
    };

    private static readonly Lazy<Dictionary<string, Type>> HomeRows = new(static () => typeof(TableBase).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(TableBase)))
        .ToDictionary(TableManager.NameOf));

    /// <param name="folders">Where they lie.</param>
    /// <param name="problems">Takes files that can't be read, but for those of which the build has told already.</param>
    public static IReadOnlyList<WrittenTable> Read(ContentFolders folders, List<Problem> problems) =>
    [
        .. Read(Find(folders, "content/tables", "*.sheet"), ReadSheets, problems: null),
        .. Read(Find(folders, "content/rooms", "room.json"), ReadRoom, problems: null),
        .. Read(Find(folders, "src/Game/Activities", "*.json"), ReadEvent, problems),
        .. Read(Find(folders, "src/Game/Offers", "*.json"), ReadEvent, problems),
        .. Read(Find(folders, "src/Server/Api", "*.json"), ReadServerList, problems),
    ];

    private static List<WrittenTable> Read(IEnumerable<string> files, Func<string, IEnumerable<WrittenTable>> read, List<Problem>? problems)
    {
        var tables = new List<WrittenTable>();
        foreach (var file in files)
        {
            try
            {
                tables.AddRange(read(file));
            }
            catch (ContentException exception)
            {
                problems?.Add(exception.Problem);
            }
        }

        return tables;
    }

    private static IEnumerable<string> Find(ContentFolders folders, string folder, string name) =>
        Path.Combine(folders.Root, folder) is var path && Directory.Exists(path)
            ? Directory.EnumerateFiles(path, name, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            : [];

    private static string FolderOf(string file) => Path.GetFileName(Path.GetDirectoryName(file)!);

    private static IEnumerable<WrittenTable> ReadSheets(string file)
    {
        var folder = FolderOf(file);

        // Each restaurant has tables of the same names.
        var set = folder == "restaurants" ? file : folder;
        return SheetFile.Read(file).SelectMany(sheet =>
        {
            var rows = WrittenSheet.Read(sheet);
            return sheet.Name.Split(", ").Select(name => new WrittenTable(name, set, file, rows, FindColumn(folder, name)));
        });
    }

    private static Column? FindColumn(string folder, string table) => folder == Home
        ? HomeRows.Value.GetValueOrDefault(table) is { } row ? new Column(table, row, []) : null
        : Folders.GetValueOrDefault(folder, []).Select(tables => Column.Find(tables, table)).FirstOrDefault(static column => column is not null);

    /// <summary>A room, and its places as the tables of the home know them.</summary>
    private static IEnumerable<WrittenTable> ReadRoom(string file)
    {
        var room = new RoomSource(Path.GetDirectoryName(file)!);
        yield return new WrittenTable("room.json", file, file, WrittenJson.Read(file), Column.Of<RoomFile>());
        yield return new WrittenTable("room_node", Home, file, MakeList(room.Room.Places.Select((_, place) => $"{room.NodeId(place)}")), Column: null);
    }

    private static Written MakeList(IEnumerable<string> ids) =>
        new(1) { Items = [.. ids.Select(static id => new Written(1) { Members = [("id", new Written(1) { Text = id })] })] };

    private static IEnumerable<WrittenTable> ReadEvent(string file)
    {
        var folder = FolderOf(file);
        var tables = Events.GetValueOrDefault(folder)
            ?? typeof(GameTables).Assembly.GetType($"Quillo.Game.Activities.{folder}.{folder}Tables")
            ?? throw new ContentException($"There is no class {folder}Tables, which says what these tables hold.", file);
        var sheet = WrittenJson.Read(file);
        yield return new WrittenTable("event", file, file, sheet, Column.Of<EventSheet>());
        yield return new WrittenTable(EventNames, EventNames, file, MakeList([Path.GetFileNameWithoutExtension(file)]), Column: null);
        foreach (var (name, value) in sheet.Find("Config")?.Members ?? [])
            yield return new WrittenTable(name, file, file, value, Column.Find(tables, name));
    }

    private static IEnumerable<WrittenTable> ReadServerList(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var value = WrittenJson.Read(file);
        return Column.Find(typeof(ServerLists), name) is { } list ? [new WrittenTable(name, file, file, value, list)] : [];
    }
}
