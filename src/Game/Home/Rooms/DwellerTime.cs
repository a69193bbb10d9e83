namespace Quillo.Game.Home.Rooms;

/// <summary>When somebody lives in a room.</summary>
public enum DwellerTime
{
    /// <summary>As soon as the room is cleaned.</summary>
    Clean,

    /// <summary>Only before that.</summary>
    Dirty,

    /// <summary>Once its place is furnished.</summary>
    WithNode,

    /// <summary>Until its place is furnished.</summary>
    BeforeNode,
}
