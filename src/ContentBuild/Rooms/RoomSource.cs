using System.Globalization;

namespace Quillo.ContentBuild.Rooms;

/// <summary>The folder of a room, named by the room's id.</summary>
public sealed class RoomSource
{
    private const int FirstRoom = 10000;
    private const int NodesOfRoom = 100;

    private readonly Lazy<RoomFile> _room;

    public RoomSource(string folder)
    {
        if (!int.TryParse(Path.GetFileName(folder), NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            throw new ContentException("The folder of a room is named by its id, such as \"10001\".", folder);
        Id = id;
        Folder = folder;
        File = Path.Combine(folder, "room.json");
        _room = new Lazy<RoomFile>(() => RoomFile.Load(File));
    }

    public int Id { get; }

    public string Folder { get; }

    public string File { get; }

    public RoomFile Room => _room.Value;

    public IReadOnlyList<string> Drawings => Directory.GetFiles(Folder, "*.svg");

    /// <summary>Pictures of places for which there is no fitting emoji, by the names of the places.</summary>
    public IReadOnlyList<string> Icons => Path.Combine(Folder, "icons") is var icons && Directory.Exists(icons) ? Directory.GetFiles(icons, "*.svg") : [];

    /// <summary>Where the game finds the room's templates and pictures.</summary>
    public string Target => string.Create(CultureInfo.InvariantCulture, $"RoomRes/Prefabs/Room/Room{Id}");

    /// <summary>The id of a place: 10101 is the first one of room 10001.</summary>
    public int NodeId(int place) => FirstRoom + ((Id - FirstRoom) * NodesOfRoom) + place + 1;

    /// <summary>The id of the place of a name.</summary>
    public int NodeId(string place)
    {
        for (var i = 0; i < Room.Places.Count; i++)
        {
            if (Room.Places[i].Name == place)
                return NodeId(i);
        }

        throw new ContentException($"The room has no place \"{place}\".", File);
    }

    /// <summary>The path of a place's piece below <see cref="Target"/>, by which the game finds its style.</summary>
    /// <param name="place">The number of the place.</param>
    /// <param name="style">1 to 3, or 0 for the shabby piece.</param>
    public string ItemId(int place, int style)
    {
        var name = Room.Places[place].Name;
        var id = NodeId(place).ToString(CultureInfo.InvariantCulture);
        return $"{id}_{name}#{StyleName(name, style)}";
    }

    public static string StyleName(string place, int style) =>
        style == 0 ? place + "_old" : string.Create(CultureInfo.InvariantCulture, $"{place}_{style}");

    /// <summary>The name of the drawing of a piece.</summary>
    public static string DrawingName(string place, int style) => StyleName(place, style).Replace('_', '-');
}
