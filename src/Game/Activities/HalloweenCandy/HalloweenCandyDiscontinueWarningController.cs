using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>The candies of the level would be lost.</summary>
public sealed class HalloweenCandyDiscontinueWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Manager<HalloweenCandyModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        ShowLosses();
    }
}
