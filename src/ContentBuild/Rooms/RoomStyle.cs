namespace Quillo.ContentBuild.Rooms;

/// <summary>One way to furnish a place.</summary>
public sealed class RoomStyle
{
    /// <summary>The upper left corner of its drawing.</summary>
    public string At { get; set; } = "";

    /// <summary>"free", "gems 20", or "video 15": a video, or that many gems when there is none.</summary>
    public string Unlock { get; set; } = "";

    /// <summary>Who looks out of it: "hero" in the style "sofa-1" has the drawing "sofa-1-hero".</summary>
    public IReadOnlyList<string> Guests { get; set; } = [];
}
