using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Activities;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The leaves of the level would blow away. Where there are none yet, guests may still bring some.</summary>
public sealed class ThanksGivingDiscontinueWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Manager<ThanksGivingActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        GetItem<Label>(Root + "__TargetQuantityText")!.Text = $"{Level.GetCurrentActivityCount(Event.ActivityType)}";
        ShowLosses(ActivityUtils.DescribeLosses(Level).Any() ? null : Texts.Get("&key.UI_harvest_notice"));
    }
}
