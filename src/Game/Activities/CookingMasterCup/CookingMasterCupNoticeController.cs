using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>Tells that the cup is held, and shows three of its gifts.</summary>
public sealed class CookingMasterCupNoticeController : EventNoticeWindow
{
    private const int ShownGifts = 3;

    protected override ActivityEntityBaseModel Event => Cup;

    /// <summary>The gifts stay closed.</summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => [];

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        for (var i = 0; i < ShownGifts; i++)
        {
            var stage = 1 + (i * (Cup.StageCount - 1) / (ShownGifts - 1));
            ShowClosed(i, "CookingMasterCupAtlas/" + Cup.GetGift(stage)?.PackUI);
        }
    }

    /// <summary>Without its restaurant, the cup opens when that has been downloaded.</summary>
    protected override void GoOn()
    {
        if (!Cup.MapResReady())
        {
            Closed?.Invoke();
            return;
        }

        Cup.Report(OpsEventAction.PopMain, "lobby");
        Cup.OpenMain(Closed);
    }
}
