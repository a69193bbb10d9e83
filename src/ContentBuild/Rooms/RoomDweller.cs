namespace Quillo.ContentBuild.Rooms;

/// <summary>Somebody or something that moves in a room: a cat, steam, a sunbeam.</summary>
public sealed class RoomDweller
{
    /// <summary>Also the name of its drawing.</summary>
    public string Name { get; set; } = "";

    public int Queue { get; set; }

    /// <summary>"always", "dirty", the name of a place that must be furnished, alone or with the number of a style, or "before" and its name.</summary>
    public string When { get; set; } = "";

    /// <summary>The upper left corner of its drawing.</summary>
    public string At { get; set; } = "";

    /// <summary>The point about which it turns and grows, 0 left or bottom, 1 right or top.</summary>
    public string Pivot { get; set; } = "0.5 0.5";

    /// <summary>Who looks out of it, as out of a style.</summary>
    public IReadOnlyList<string> Guests { get; set; } = [];

    /// <summary>How it answers a tap; most do not care.</summary>
    public RoomTrack? Tap { get; set; }

    /// <summary>Its motion, as the tracks of a clip; none for what stands still.</summary>
    public IReadOnlyList<RoomTrack> Tracks { get; set; } = [];
}
