using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>Shows how the ride goes.</summary>
public sealed class LuckyDrawHelpController : EventWindow
{
    private static LuckyDrawActivityModel Ride => Manager<LuckyDrawActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Button", _ => Close());
        Ride.Report(OpsEventAction.PopHelp);
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        if (Ride.Cups is [var first, ..] && first.Rewards.First() is var (id, count))
            ShowReward(GetItem(Root + "Steps/Step3/Card/Picture/Won/Cup/Swing")!, id, count, "Prize");
    }
}
