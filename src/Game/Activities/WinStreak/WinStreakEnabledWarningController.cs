/*
 * Shows the event's boosts above the warning of what would be lost, with the base window's own
 * text for the losses, as it passes none.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>The boosts would be lost.</summary>
public sealed class WinStreakEnabledWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Streak;

    private static WinStreakActivityModel Streak => Manager<WinStreakActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Streak.ShowBoosts(GetItem(Root + "Boosts")!);
        ShowLosses();
    }
}
