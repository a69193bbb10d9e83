namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>Tells, once a round, that the ride has come.</summary>
public sealed class LuckyDrawNoticeController : EventWindow
{
    private static readonly int[] BestCups = [0, 5, 1];

    private static LuckyDrawActivityModel Ride => Manager<LuckyDrawActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => Close(() =>
        {
            if (Ride.OpenWindow("LuckyDrawMainUI") is EventWindow main)
                main.Closed = Closed;
        }));
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        var wheel = GetItem(Root + "Wheel")!.Add<RideWheel>();
        for (var cup = 0; cup < Ride.Cups.Count; cup++)
        {
            var (id, count) = Ride.Cups[cup].Rewards.First();
            ShowReward(wheel.PartsOf(cup), id, count, "Prize");
        }

        for (var i = 0; i < BestCups.Length && BestCups[i] < Ride.Cups.Count; i++)
        {
            var (id, count) = Ride.Cups[BestCups[i]].Rewards.First();
            ShowReward(GetItem($"{Root}Board/Prizes/Prize{i + 1}")!, id, count);
        }

        ShowTime(Root + "Board/Timer", Ride);
    }
}
