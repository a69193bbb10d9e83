/*
 * Fills the help pictures from the event's own data: a wandering wheel with the current cups, and
 * a reward of the first cup as a sample.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>Shows how the ride goes.</summary>
public sealed class LuckyDrawHelpController : EventHelpWindow
{
    protected override ActivityEntityBaseModel Event => Ride;

    protected override float? SecondsUntilAnyTap => 0;

    private static LuckyDrawActivityModel Ride => Manager<LuckyDrawActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        var wheel = GetItem(Root + "Steps/Step2/Card/Picture/Wheel")!.Add<RideWheel>();
        wheel.Fill(Ride, withNumbers: false);
        wheel.Wander();
        // Cup 0 must hold a reward, since First throws on none.
        RewardCells.Show(GetItem(Root + "Steps/Step3/Card/Picture/Cup/Swing")!, Ride.Cups[0].Rewards.First(), "Prize");
    }
}
