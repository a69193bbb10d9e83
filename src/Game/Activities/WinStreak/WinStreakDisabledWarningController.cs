/*
 * Shows the tower at its present height, the event's boosts, and how many wins are still missing.
 * With a goal of 5 and 2 wins, the text counts 3. The tower's component is added here, as the
 * window opens.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>Another win would bring the boosts closer.</summary>
public sealed class WinStreakDisabledWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Streak;

    private static WinStreakActivityModel Streak => Manager<WinStreakActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var wins = Streak.WinLevelContinuousAmount;
        GetItem(Root + "Tower")!.Add<PlateTower>().Show(wins);
        Streak.ShowBoosts(GetItem(Root + "Boosts")!);
        ShowLosses(Texts.Count(Streak.MinWinLevelAmount - wins, "&key.UI_winstreak_one", "&key.UI_winstreak_fail_tip_withoutbuff"));
    }
}
