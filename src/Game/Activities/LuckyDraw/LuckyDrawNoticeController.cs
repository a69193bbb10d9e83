/*
 * Announces the wheel event: it gives the base window its event and prize list, and fills the
 * wheel with the state of the cups when it opens.
 */
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>Tells, once a round, that the ride has come.</summary>
public sealed class LuckyDrawNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Ride;

    /// <summary>
    /// The cups with the smallest Probability come first. Each is shown by its first reward alone,
    /// so every cup needs at least one.
    /// </summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => [.. Ride.Cups.OrderBy(static cup => cup.Probability).Select(static cup => cup.Rewards.First())];

    private static LuckyDrawActivityModel Ride => Manager<LuckyDrawActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        GetItem(Root + "Wheel")!.Add<RideWheel>().Fill(Ride);
    }

    protected override void GoOn() => Ride.OpenMain(Closed);
}
