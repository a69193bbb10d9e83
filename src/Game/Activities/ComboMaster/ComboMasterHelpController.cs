using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>Shows how spoons are won, and what for.</summary>
public sealed class ComboMasterHelpController : EventHelpWindow
{
    /// <summary>Stands there when no spoon is left to be won.</summary>
    private const int UsualCombo = 6;

    protected override ActivityEntityBaseModel Event => Dragon;

    protected override float? SecondsUntilAnyTap => 0;

    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        var target = Dragon.GetTargetComboCount(Dragon.GetNextLevel());
        ComboMasterSign.Write(GetItem(Root + "Steps/Step1")!, target > 0 ? target : UsualCombo);
    }
}
