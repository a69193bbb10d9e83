using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>The combo of the level was long enough, but the spoon comes only when the level is won.</summary>
public sealed class ComboMasterDiscontinueWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Manager<ComboMasterActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        ShowLosses();
    }
}
