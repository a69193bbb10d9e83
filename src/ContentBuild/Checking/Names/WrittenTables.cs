using Quillo.ContentBuild.Rooms;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Activities.Packs;
using Quillo.Game.Data.Common;
using Quillo.Game.Offers.SalePacks;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>All tables that people write: sheets, the tables of events and rooms, and the lists of the game's server.</summary>
internal static class WrittenTables
{
    private const string Home = KnownTables.Home;

    /// <summary>The table of all events, which go by the names of their files.</summary>
    private const string EventNames = "events";

    /// <summary>Events whose tables do not have a class that is called like their folder.</summary>
    private static readonly Dictionary<string, Type> Events = new()
    {
        ["FiveOffers"] = typeof(PackEventTables),
        ["FoodFestival"] = typeof(PackEventTables),
        ["SalePacks"] = typeof(ServerSaleTables),
    };

    /// <param name="folders">Where they lie.</param>
    /// <param name="problems">Takes files that can't be read, and names of tables and columns that the game does not know.</param>
    public static IReadOnlyList<WrittenTable> Read(ContentFolders folders, List<Problem> problems) =>
    [
        .. Read(Find(folders, "content/tables", "*.sheet"), ReadSheets, problems),
        .. Read(Find(folders, "content/rooms", "room.json"), ReadRoom, problems),
        .. Read(Find(folders, "src/Game/Activities", "*.json"), ReadEvent, problems),
        .. Read(Find(folders, "src/Game/Offers", "*.json"), ReadEvent, problems),
        .. Read(Find(folders, "src/Server/Api", "*.json"), ReadServerList, problems),
    ];

    private static List<WrittenTable> Read(IEnumerable<string> files, Func<string, ReadNames, IEnumerable<WrittenTable>> read, List<Problem> problems)
    {
        var tables = new List<WrittenTable>();
        foreach (var file in files)
        {
            try
            {
                tables.AddRange(read(file, new ReadNames(file, problems)));
            }
            catch (ContentException exception)
            {
                problems.Add(exception.Problem);
            }
        }

        return tables;
    }

    private static IEnumerable<string> Find(ContentFolders folders, string folder, string name) =>
        Path.Combine(folders.Root, folder) is var path && Directory.Exists(path)
            ? Directory.EnumerateFiles(path, name, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            : [];

    private static string FolderOf(string file) => Path.GetFileName(Path.GetDirectoryName(file)!);

    private static IEnumerable<WrittenTable> ReadSheets(string file, ReadNames names)
    {
        var folder = FolderOf(file);

        // Each restaurant has tables of the same names.
        var set = folder == "restaurants" ? file : folder;
        return SheetFile.Read(file).SelectMany(sheet =>
        {
            var rows = WrittenSheet.Read(sheet);
            return sheet.Name.Split(", ").Select(name => names.ToTable(name, sheet.Line, KnownTables.In(folder), set, rows));
        });
    }

    /// <summary>A room, and its places as the tables of the home know them.</summary>
    private static IEnumerable<WrittenTable> ReadRoom(string file, ReadNames names)
    {
        var room = new RoomSource(Path.GetDirectoryName(file)!);
        yield return new WrittenTable("room.json", file, file, WrittenJson.Read(file), Column.Of<RoomFile>());
        yield return new WrittenTable("room_node", Home, file, MakeList(room.Room.Places.Select((_, place) => $"{room.NodeId(place)}")), Column: null);
    }

    private static Written MakeList(IEnumerable<string> ids) =>
        new(1) { Items = [.. ids.Select(static id => new Written(1) { Members = [("id", 1, new Written(1) { Text = id })] })] };

    private static IEnumerable<WrittenTable> ReadEvent(string file, ReadNames names)
    {
        var folder = FolderOf(file);
        var tables = Events.GetValueOrDefault(folder)
            ?? typeof(GameTables).Assembly.GetType($"Quillo.Game.Activities.{folder}.{folder}Tables")
            ?? throw new ContentException($"There is no class {folder}Tables, which says what these tables hold.", file);
        var sheet = WrittenJson.Read(file);
        yield return new WrittenTable("event", file, file, sheet, Column.Of<EventSheet>());
        yield return new WrittenTable(EventNames, EventNames, file, MakeList([Path.GetFileNameWithoutExtension(file)]), Column: null);
        foreach (var (name, line, value) in sheet.Find("Config")?.Members ?? [])
            yield return names.ToTable(name, line, Column.Of(tables), file, value);
    }

    private static IEnumerable<WrittenTable> ReadServerList(string file, ReadNames names)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var value = WrittenJson.Read(file);
        return Column.Find(name, Column.Of(typeof(ServerLists))) is { } list ? [new WrittenTable(name, file, file, value, list)] : [];
    }
}
