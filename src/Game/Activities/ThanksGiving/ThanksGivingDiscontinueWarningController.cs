using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The leaves of the level would blow away. Where there are none yet, guests may still bring some.</summary>
public sealed class ThanksGivingDiscontinueWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Manager<ThanksGivingActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var count = Level.GetCurrentActivityCount(Event.ActivityType);
        GetItem<Label>(Root + "__TargetQuantityText")!.Text = $"{count}";
        GetItem<Label>(Root + "Board/Text")!.Text = count == 0 ? "&key.UI_harvest_notice" : Texts.Count(count, "&key.UI_harvest_lose_one", "&key.UI_harvest_lose");
    }
}
