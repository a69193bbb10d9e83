namespace Quillo.ContentBuild.Rooms;

/// <summary>A part of a motion that repeats itself.</summary>
public sealed class RoomTrack
{
    public string? Move { get; set; }

    public string? Scale { get; set; }

    public string? Rotate { get; set; }

    public string? Alpha { get; set; }

    /// <summary>After how many seconds it begins anew.</summary>
    public float Every { get; set; }
}
