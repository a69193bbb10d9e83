namespace Quillo.Game.World;

/// <summary>
/// The Food Street home, which shows some windows in a look of its own. Nothing opens it yet, so that every window
/// keeps its name.
/// </summary>
public static class FSModel
{
    /// <summary>Whether the player is there.</summary>
    public static bool isInFSHome => false;

    /// <summary>Whether a part of the street can be played now.</summary>
    public static bool IsFSOpenNow => false;

    public static string GetFSWindowName(string name) => name;

    public static string GetFSObjName(string name) => name;
}
