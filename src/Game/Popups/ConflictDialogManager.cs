/*
 * Gives the same fixed list of window paths for whatever path is asked about, so the argument has
 * no influence on it.
 */
namespace Quillo.Game.Popups;

/// <summary>Which windows may stay open below another one.</summary>
public static class ConflictDialogManager
{
    private static readonly string[] FriendsOfAll =
    [
        "Common/Pause",
        "Common/Exit",
        "Common/BigMagicPuddingStore",
        "Common/Moreguest",
        "Common/LevelFailedUI",
        "Common/ChooseProgress",
    ];

    public static IReadOnlyList<string> GetFrinends(string path) => FriendsOfAll;
}
