/*
 * Shows the tins closed in the event's notice and, when the player goes on, reports it and leads
 * to the street without asking for the ranks.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.Endless;

/// <summary>Tells, once a round, that the doors stay open tonight.</summary>
public sealed class EndlessNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Evening;

    /// <summary>The tins stay closed.</summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => [];

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Tins count from 1 and the places of ShowClosed from 0, so tin 1 goes to place 0.
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
            ShowClosed(box - 1, $"EndlessModeAtlas/tin-{box}");
    }

    protected override void GoOn()
    {
        Evening.Report(OpsEventAction.Play, "success");
        Evening.Report(OpsEventAction.PopMain, "promotion");
        Evening.GoToStreet(showRanks: false);
    }
}
