using Quillo.Engine.Text;
using Quillo.Game.Activities.MysteryBox;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Activities.WinStreak;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>
/// The leaves of the level would blow away. Where there are none yet, guests may still bring some. No other event warns beside this one,
/// so it also tells of the wins in a row that would be lost.
/// </summary>
public sealed class ThanksGivingDiscontinueWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Manager<ThanksGivingActivityModel>.Instance;

    /// <summary>Two events count them, which never run side by side.</summary>
    private static int Wins => Math.Max(Manager<WinStreakActivityModel>.Instance.WinLevelContinuousAmount, Manager<MysteryBoxActivityModel>.Instance.WinLevelContinuousAmount);

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var leaves = Level.GetCurrentActivityCount(Event.ActivityType);
        GetItem<Label>(Root + "__TargetQuantityText")!.Text = $"{leaves}";
        var losses = new List<string>();
        if (leaves > 0)
            losses.Add(Texts.Count(leaves, "&key.UI_harvest_lose_one", "&key.UI_harvest_lose"));
        if (Wins > 0)
            losses.Add(TellOfWins(Wins));
        GetItem<Label>(Root + "Board/Text")!.Text = losses.Count == 0 ? "&key.UI_harvest_notice" : string.Join('\n', losses);
    }
}
