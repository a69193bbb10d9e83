/*
 * Feeds the shared event notice window from the candy event's model, with the final reward as its
 * prizes, and goes on to the main window, handing it Closed.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>Tells, once a round, that the candy night begins.</summary>
public sealed class HalloweenCandyNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Candy;

    protected override IEnumerable<(int Id, int Count)> Prizes => Candy.FinalReward;

    private static HalloweenCandyModel Candy => Manager<HalloweenCandyModel>.Instance;

    protected override void GoOn() => Candy.OpenMain(Closed);
}
