using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.Endless;

/// <summary>Tells, once a round, that the doors stay open tonight.</summary>
public sealed class EndlessNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Evening;

    protected override IEnumerable<(int Id, int Count)> Prizes => Evening.ContentOf(EndlessActivityModel.Boxes);

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    protected override void GoOn()
    {
        Evening.Report(OpsEventAction.Play, "success");
        Evening.Report(OpsEventAction.PopMain, "promotion");
        Evening.OpenMain(Closed);
    }
}
