using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>Counts the candies of a level. They fly here from the guests who bring them.</summary>
public sealed class HalloweenCandyGameUIController : GatheredCounter
{
    protected override string Picture => "HalloweenCandyAtlas/candy";

    protected override float Scale => 0.6f;
}
