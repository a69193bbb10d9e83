using Quillo.Game.UI.Windows;

namespace Quillo.Game.Level.Activities;

/// <summary>What an event shows beside the window of a level that has ended: how far the player has come.</summary>
/// <param name="Picture">The event's disc.</param>
/// <param name="Title">Its name.</param>
/// <param name="Prize">What waits at the end of the bar.</param>
/// <param name="Open">Opens the event's window: when the player taps, and by itself when the bar has just become full.</param>
public sealed record LevelStrip(string Picture, string Title, string Prize, Func<UIWindow?> Open)
{
    /// <summary>Runs before that when the player has tapped: only then it is reported.</summary>
    public Action Tapped { get; init; } = static () => { };

    /// <summary>Where the bar began.</summary>
    public int Before { get; init; }

    /// <summary>Where it ends now.</summary>
    public int Now { get; init; }

    public int Goal { get; init; } = 1;

    /// <summary>How the prize is scaled to about 62 units.</summary>
    public float PrizeScale { get; init; } = 1;

    public bool IsFull => Now >= Goal;

    /// <summary>Whether the bar is seen to fill: one that was full before stands still.</summary>
    public bool Grows => Before < Math.Min(Now, Goal);

    /// <summary>Whether a full bar leads the player to the event's window. It stays quiet when there is nothing new in it.</summary>
    public bool OpensItself { get; init; } = true;
}
