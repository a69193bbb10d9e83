using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.Endless;

/// <summary>Shows how an endless evening goes.</summary>
public sealed class EndlessHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<EndlessActivityModel>.Instance;
}
