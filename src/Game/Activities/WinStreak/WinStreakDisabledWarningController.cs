using Quillo.Engine.Text;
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
        var missing = Streak.MinWinLevelAmount - Streak.WinLevelContinuousAmount;
        GetItem(Root + "Tower")!.Add<PlateTower>().Show(Streak.WinLevelContinuousAmount);
        Streak.ShowBoosts(GetItem(Root + "Boosts")!);
        GetItem<Label>(Root + "Board/Text")!.Text =
            $"{Texts.Count(Streak.WinLevelContinuousAmount, "&key.UI_event_streak_lost_one", "&key.UI_event_streak_lost")}\n{Texts.Count(missing, "&key.UI_winstreak_one", "&key.UI_winstreak_fail_tip_withoutbuff")}";
    }
}
