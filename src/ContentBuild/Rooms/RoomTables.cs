/*
 * Turns the places of rooms into the JSON rows of three tables: Layout for a single room, Nodes
 * and Kinds for all rooms at once. RoomSource.NodeId ties them together, since the same id marks a
 * place in each table, and it follows from the position of the place in room.json: moving a place
 * changes its id. Prices and unlock conditions are short texts that ReadPair splits and the
 * lookups here check; what they do not know ends in a ContentException that names the room's file.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Quillo.ContentBuild.Rooms;

/// <summary>Writes what the game's tables say of the places of rooms.</summary>
internal static class RoomTables
{
    /// <summary>
    /// The words that a place's cost may begin with, and the ids written for them. The keys are
    /// also listed in the message for an unknown word.
    /// </summary>
    private static readonly Dictionary<string, int> Resources = new()
    {
        ["coins"] = 1001,
        ["gems"] = 1002,
        ["stars"] = 1004,
        ["stars-street"] = 1007,
        ["crepes"] = 1008,
        ["bentos"] = 1009,
    };

    /// <summary>
    /// The position of a word is the number written to the table: free is 0, gems 1, video 2. New
    /// words belong at the end, or the numbers of the others shift.
    /// </summary>
    private static readonly string[] UnlockTypes = ["free", "gems", "video"];

    /// <summary>The layout file of a room: which pieces a place has, and where its bubble hangs.</summary>
    public static JsonArray Layout(RoomSource source) => [.. source.Room.Places.Select((place, i) => new JsonObject
    {
        ["id"] = source.NodeId(i),
        ["renderQueue"] = place.Queue,
        ["items"] = new JsonArray([.. Enumerable.Range(0, place.Styles.Count + 1).Select(style => Item(source, i, style))]),
    })];

    /// <summary>The places of all rooms, each with what it costs and which it opens.</summary>
    public static JsonArray Nodes(IEnumerable<RoomSource> rooms) =>
        [.. rooms.SelectMany(room => room.Room.Places.Select((place, i) => Node(room, place, i)))];

    /// <summary>A kind of furniture for each place, whose picture the bubbles show.</summary>
    public static JsonArray Kinds(IEnumerable<RoomSource> rooms) => [.. rooms.SelectMany(room => room.Room.Places.Select((place, i) => new JsonObject
    {
        ["id"] = room.NodeId(i),
        ["Item_Attribute"] = place.Name,
        ["Item_TypeName"] = NameKey(place),
        ["Item_RoomRes"] = place.Name,
    }))];

    /// <summary>
    /// Moves the bubble from pixels counted from the upper left corner, y downwards, to an offset
    /// from the middle of the room, y upwards. The halves are whole numbers, 812 and 483, so a
    /// bubble at "900 400" gets the offsets 88 and 83. Each style of a place repeats the same
    /// offset.
    /// </summary>
    private static JsonObject Item(RoomSource source, int place, int style)
    {
        var (x, y) = RoomFile.ReadPoint(source.Room.Places[place].Bubble, source.File);
        return new JsonObject
        {
            ["id"] = source.ItemId(place, style),
            ["isOld"] = style == 0,
            ["offsets"] = new JsonObject
            {
                [""] = new JsonObject { ["offsetX"] = x - (RoomFile.Width / 2), ["offsetY"] = (RoomFile.Height / 2) - y },
            },
        };
    }

    private static JsonObject Node(RoomSource room, RoomPlace place, int index)
    {
        // "coins 100" becomes the cost "1001,100".
        var (resource, count) = ReadPair(place.Cost, room);
        if (!Resources.TryGetValue(resource, out var id))
            throw new ContentException($"\"{place.Cost}\" is no price in {string.Join(", ", Resources.Keys)}.", room.File);
        var cost = string.Create(CultureInfo.InvariantCulture, $"{id},{count}");
        // These nodes go into two arrays of the row. A JsonNode can have only one parent, so the
        // second array takes clones; adding the same nodes again would throw.
        var next = Next(room, index);
        var unlocks = place.Styles.Select(style => ReadPair(style.Unlock, room)).ToArray();
        return new JsonObject
        {
            ["id"] = room.NodeId(index),
            ["Nod_Room_ID"] = room.Id,
            ["Nod_Name"] = NameKey(place),
            ["Nod_Type_ItemType"] = room.NodeId(index),
            ["Node_Cost"] = cost,
            ["Node_Cost_B"] = cost,
            ["First_Finish_Dialog"] = place.Story,
            ["Node_Next"] = new JsonArray([.. next]),
            ["Node_Next_B"] = new JsonArray([.. next.Select(node => node!.DeepClone())]),
            ["Nod_Item_Res2D"] = new JsonArray([.. Enumerable.Range(1, place.Styles.Count).Select(style => (JsonNode)$"{RoomSource.StyleName(place.Name, style)}_2d_256")]),
            ["Node_UnlockType"] = new JsonArray([.. unlocks.Select(unlock => (JsonNode)UnlockType(unlock.Word, room))]),
            ["Node_UnlockCost"] = new JsonArray([.. unlocks.Select(unlock => (JsonNode)unlock.Count)]),
        };
    }

    /// <summary>
    /// The first place opens two others, each later one the one after next: so the player mostly has a choice. The last
    /// place waits for the one before it.
    /// </summary>
    private static JsonNode[] Next(RoomSource room, int index)
    {
        // With six places, by index: 0 opens 1 and 2, 1 opens 3, 2 opens 4, 3 opens nothing, 4
        // opens 5, and 5 opens nothing. Place 3 would otherwise open the last one too, and the
        // player could reach it before 4 is done.
        var count = room.Room.Places.Count;
        int[] next = index == 0 ? [1, 2] : index == count - 3 ? [] : [index + 2];
        // Comes after the general rule to overrule it: in a room of two places, the first opens
        // just the second.
        if (index == count - 2)
            next = [count - 1];
        // Drops what lies past the end, such as the 7 that index 5 of six places gives, and turns
        // indexes into ids.
        return [.. next.Where(place => place < count).Select(place => (JsonNode)room.NodeId(place))];
    }

    /// <summary>
    /// The place "sofa-big" has the key "&amp;key.Item_sofa_big".
    /// </summary>
    private static string NameKey(RoomPlace place) => "&key.Item_" + place.Name.Replace('-', '_');

    private static int UnlockType(string word, RoomSource room) => Array.IndexOf(UnlockTypes, word) is >= 0 and var type
        ? type
        : throw new ContentException($"Styles are free or cost gems or a video, not \"{word}\".", room.File);

    /// <summary>
    /// A single word counts as 0 of its kind, so "free" gives ("free", 0). The number takes digits
    /// only: "gems -5" throws, as does a second space between word and number. Whether the word is
    /// known is left to the callers, since costs and unlock conditions allow different ones.
    /// </summary>
    private static (string Word, int Count) ReadPair(string text, RoomSource room)
    {
        var words = text.Split(' ');
        if (words is [var word])
            return (word, 0);
        return words is [var unit, var number] && int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var count)
            ? (unit, count)
            : throw new ContentException($"\"{text}\" is no price such as \"stars 2\".", room.File);
    }
}
