/*
 * Puts the event's boosts into the picture of the second help step; the base window handles the
 * button and the closing.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>Shows how the tower grows, and what for.</summary>
public sealed class WinStreakHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Streak;

    private static WinStreakActivityModel Streak => Manager<WinStreakActivityModel>.Instance;

    protected override void OnOpenWindow() => Streak.ShowBoosts(GetItem(Root + "Steps/Step2/Card/Picture/Boosts")!);
}
