using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>Shows how spoons are won, and what for.</summary>
public sealed class ComboMasterHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Dragon;

    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments) =>
        ComboMasterSign.Write(GetItem(Root + "Steps/Step1")!, Dragon.GetTargetComboCount(Dragon.GetNextLevel()));
}
