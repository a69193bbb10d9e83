using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>Shows how the eggs of the week go.</summary>
public sealed class WeeklyBundleHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<WeeklyBundleActivityModel>.Instance;
}
