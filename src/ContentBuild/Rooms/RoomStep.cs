/*
 * Plans two jobs for each room, its picture atlas and its templates with their layout, and two for
 * all rooms together, the tables and the atlas of icons. Plan only names the inputs and wraps the
 * work in lambdas; room.json is parsed when a job first asks for RoomSource.Room, and that result
 * is shared by the later jobs. A file that a job reads should therefore also stand in its list of
 * inputs.
 */
using System.Globalization;
using Quillo.ContentBuild.Atlases;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Packages;
using Quillo.ContentBuild.Sprites;
using Quillo.ContentBuild.Tables;

namespace Quillo.ContentBuild.Rooms;

/// <summary>
/// Turns the folder of each room, content/rooms/ID, into what the game shows and asks of it: pictures, templates, the
/// layout of its places and their rows in the home's tables.
/// </summary>
public sealed class RoomStep : IBuildStep
{
    /// <summary>
    /// Both the name of the icon job and the path that its atlas is built to.
    /// </summary>
    private const string IconAtlas = "SpriteAtlas/Home/UIIconHomeBrushAtlas/UIIconHomeBrushAtlas.atlas";
    private const float IconSize = 96;

    /// <summary>Sharp in a window of 1920 × 1080, which shows the room 1920 pixels wide.</summary>
    private const float Scale = 1.182f;

    /// <summary>Folders of content/art that are no atlases: drawings of any room may take in what lies there.</summary>
    private static readonly string[] SharedDrawings = ["Animals", "Food"];

    /// <summary>
    /// An iterator: even the search for rooms waits until the caller enumerates the jobs. Without a
    /// folder "rooms" there are none.
    /// </summary>
    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var root = Path.Combine(folders.Source, "rooms");
        if (!Directory.Exists(root))
            yield break;

        var packages = new PackageFolder(folders);
        var cache = new SpriteCache(folders, packages);
        // The order in which a file system lists folders is not fixed; sorting them keeps the rows
        // of the tables in the same order on each machine. A folder whose name is no number throws
        // here, before the first job is handed out.
        var rooms = Directory.GetDirectories(root).Order(StringComparer.Ordinal).Select(folder => new RoomSource(folder)).ToArray();
        string[] files = [.. rooms.Select(room => room.File)];
        string[] parts =
        [
            .. SharedDrawings
                .Select(name => Path.Combine(folders.Source, "art", name))
                .Where(Directory.Exists)
                .SelectMany(static folder => Directory.GetFiles(folder, "*.svg")),
        ];
        foreach (var room in rooms)
        {
            var pictures = new AtlasSource([.. room.Drawings.Order(StringComparer.Ordinal)], new AtlasOptions { Scale = Scale }, ListFile: null) { Parts = parts };
            yield return new BuildJob(
                room.Target + " pictures",
                [.. pictures.Files, packages.LockFile],
                output => new AtlasBuilder(cache, output).Build(pictures, room.Target + "/Pictures.atlas"))
            {
                Settings = AtlasBuilder.Code,
                Pictures = pictures.Drawings.Count,
            };
            // The drawings are inputs here too, because the templates hold their sizes and pivots
            // and not just their names.
            yield return new BuildJob(room.Target, [room.File, .. room.Drawings], output => WriteRoom(room, output));
        }

        // The tables come from the room files alone, so a changed drawing does not matter to them.
        yield return new BuildJob("configs/home/room_node", files, output => WriteTables(rooms, output));
        yield return new BuildJob(IconAtlas, [.. files, .. rooms.SelectMany(static room => room.Icons), packages.LockFile], output => new AtlasBuilder(cache, output).Build(Icons(rooms), IconAtlas))
        {
            Settings = AtlasBuilder.Code,
        };
    }

    /// <summary>
    /// Templates and layout belong in one job: both name the pieces by RoomSource.ItemId, and the
    /// names must agree.
    /// </summary>
    private static void WriteRoom(RoomSource room, JobOutput output)
    {
        new RoomTemplates(room, output).Write();
        var layout = string.Create(CultureInfo.InvariantCulture, $"RoomRes/Configs/Room/Room{room.Id}/RoomNode.json");
        TableJson.Write(output.Create(layout), RoomTables.Layout(room));
    }

    private static void WriteTables(RoomSource[] rooms, JobOutput output)
    {
        TableJson.Write(output.Create("configs/home/room_node.json"), RoomTables.Nodes(rooms));
        TableJson.Write(output.Create("configs/home/room_itemtype.json"), RoomTables.Kinds(rooms));
    }

    /// <summary>
    /// A drawing in a room's folder "icons" takes precedence over the emoji of the places with its
    /// name, in other rooms as well. Places of different rooms may share a name; the first one's
    /// emoji counts, and without DistinctBy the dictionary would throw on the second.
    /// </summary>
    private static AtlasSource Icons(RoomSource[] rooms)
    {
        string[] drawings = [.. rooms.SelectMany(static room => room.Icons).Order(StringComparer.Ordinal)];
        var drawn = drawings.Select(Path.GetFileNameWithoutExtension).ToHashSet();
        var icons = rooms.SelectMany(room => room.Room.Places)
            .DistinctBy(place => place.Name)
            .Where(place => !drawn.Contains(place.Name))
            .ToDictionary(place => place.Name, place => new EmojiSprite(place.Icon, IconSize));
        return new AtlasSource(drawings, new AtlasOptions { Emoji = icons }, rooms[0].File);
    }
}
