namespace Quillo.Game.DevTools.Career;

/// <summary>What somebody taps in a window who takes what is given, buys nothing and watches no videos.</summary>
internal static class Answers
{
    private const string Nameless = "Button";

    /// <summary>Costs money or gems, shows a video, or leads out of the game.</summary>
    private static readonly string[] Never =
    [
        "Buy", "RV", "Video", "Ads", "Diamond", "Gem", "Price", "Share", "Facebook", "Store", "Shop", "Rate", "Login", "Bind", "Help", "Set", "Toggle", "Coin", "Energy",
    ];

    /// <summary>The most welcome first.</summary>
    private static readonly string[] Welcome =
    [
        "Free", "Claim", "Collect", "Receive", "Reward", "Get", "Take", "Show", "Open", "Unlock", "Spin", "Download", "Agree", "Confirm", "OK", "Sure", "Next", "Continue", "Mask", "Retry", "Replay", "Again", "Play",
        "Start", "Go", Nameless, "Later", "Close", "close", "Cancel", "Exit", "Back", "Leave",
    ];

    /// <summary>The best of what is offered; null when nothing is.</summary>
    public static SeenControl? Choose(IEnumerable<SeenControl> seen) => seen
        .Select(static control => (Control: control, Rank: RankOf(control.Name)))
        .Where(static choice => choice.Rank >= 0)
        .OrderBy(static choice => choice.Rank)
        .FirstOrDefault().Control;

    private static int RankOf(string name) =>
        Never.Any(word => name.Contains(word, StringComparison.Ordinal))
            ? -1
            : Array.FindIndex(Welcome, word => word == Nameless ? name == word : name.Contains(word, StringComparison.Ordinal));
}
