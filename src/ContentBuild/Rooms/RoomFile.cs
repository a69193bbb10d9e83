using System.Globalization;
using System.Text.Json;

namespace Quillo.ContentBuild.Rooms;

/// <summary>
/// The file "room.json" of a room. Places are pixels of the room's picture, counted from its upper left corner, and
/// each drawing lies beside the file: "sofa-old" and "sofa-1" to "sofa-3" for the place "sofa".
/// </summary>
public sealed class RoomFile
{
    public const int Width = 1625;
    public const int Height = 966;

    /// <summary>What can be furnished, in the order in which the player comes to it.</summary>
    public IReadOnlyList<RoomPlace> Places { get; set; } = [];

    /// <summary>What moves by itself, and what there is only once at an edge.</summary>
    public IReadOnlyList<RoomDweller> Living { get; set; } = [];

    /// <summary>Outlines of what lies in the dirt and flies off whole: "x,y x,y ..." each.</summary>
    public IReadOnlyList<string> Loose { get; set; } = [];

    public static RoomFile Load(string file)
    {
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllBytes(file), RoomJson.Default.RoomFile) ?? new RoomFile();
        }
        catch (JsonException exception)
        {
            throw new ContentException($"This room cannot be read: {exception.Message}", file, (int)(exception.LineNumber ?? -1) + 1);
        }
    }

    /// <summary>Reads "x y".</summary>
    internal static (int X, int Y) ReadPoint(string text, string file) =>
        text.Split(' ') is [var x, var y]
        && int.TryParse(x, CultureInfo.InvariantCulture, out var left)
        && int.TryParse(y, CultureInfo.InvariantCulture, out var top)
            ? (left, top)
            : throw new ContentException($"\"{text}\" is no point such as \"120 45\".", file);
}
