using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>Shows how the cup is won.</summary>
public sealed class CookingMasterCupHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<CookingMasterCupActivityModel>.Instance;
}
