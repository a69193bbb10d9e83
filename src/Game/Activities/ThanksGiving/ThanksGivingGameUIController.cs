using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>Counts the leaves of a level. They fly here from the guests who bring them.</summary>
public sealed class ThanksGivingGameUIController : GatheredCounter
{
    protected override string Picture => ThanksGivingActivityModel.Leaf;
}
