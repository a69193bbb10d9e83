using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>Shows who brings candies, and what they are for.</summary>
public sealed class HalloweenCandyHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Manager<HalloweenCandyModel>.Instance;
}
