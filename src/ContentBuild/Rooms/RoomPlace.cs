using Quillo.Game.Data;

namespace Quillo.ContentBuild.Rooms;

/// <summary>A place in a room that the player furnishes.</summary>
public sealed class RoomPlace
{
    [Text("&key.Item_*")] public string Name { get; set; } = "";

    /// <summary>The emoji picture of its kind of furniture.</summary>
    public string Icon { get; set; } = "";

    /// <summary>"coins 100", "gems 5", "stars 2" or, in the Food Street, "crepes 20", "stars-street 20", "bentos 20".</summary>
    public string Cost { get; set; } = "";

    /// <summary>What is told when it is furnished for the first time; 0 for nothing.</summary>
    [Story] public int Story { get; set; }

    /// <summary>Higher ones lie in front, and are tapped first.</summary>
    public int Queue { get; set; }

    /// <summary>The point at which its bubble hangs.</summary>
    public string Bubble { get; set; } = "";

    /// <summary>The corners of the area that can be tapped.</summary>
    public string Tap { get; set; } = "";

    /// <summary>The upper left corner of the shabby piece.</summary>
    public string Old { get; set; } = "";

    public IReadOnlyList<RoomStyle> Styles { get; set; } = [];
}
