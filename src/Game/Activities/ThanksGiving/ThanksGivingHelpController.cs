using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>Shows who brings leaves, and what they are for.</summary>
public sealed class ThanksGivingHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<ThanksGivingActivityModel>.Instance;

    protected override float? SecondsUntilAnyTap => 1;
}
