using System.Text.Json;

namespace Quillo.Game.Home.Rooms;

/// <summary>A place in a room as its layout file tells of it.</summary>
public sealed class Quillo5RoomNodeCfg
{
    public long id { get; set; }

    /// <summary>Higher ones lie in front and are tapped first.</summary>
    public int renderQueue { get; set; }

    public IReadOnlyList<Item> items { get; set; } = [];

    public static IReadOnlyList<Quillo5RoomNodeCfg> Read(string json) =>
        JsonSerializer.Deserialize(json, RoomNodeJson.Default.IReadOnlyListQuillo5RoomNodeCfg) ?? [];

    /// <summary>A piece of furniture that can stand there.</summary>
    public sealed class Item
    {
        /// <summary>Its template below the room's folder: the place's id, "_", and its style's name behind the last "#".</summary>
        public string id { get; set; } = "";

        /// <summary>It stands there before the player has bought anything.</summary>
        public bool isOld { get; set; }

        /// <summary>
        /// Where its bubble hangs, in pixels from the room's middle. A key names a piece of another place while which the
        /// point holds; the empty key always does.
        /// </summary>
        public OrderedDictionary<string, Offset> offsets { get; set; } = [];
    }

    public sealed class Offset
    {
        public int offsetX { get; set; }

        public int offsetY { get; set; }
    }
}
