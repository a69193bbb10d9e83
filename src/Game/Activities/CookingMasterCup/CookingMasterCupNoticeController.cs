using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>Tells that the cup is held, and shows three of its gifts.</summary>
public sealed class CookingMasterCupNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Cup;

    /// <summary>The gifts stay closed.</summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => [];

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        var cells = GetItem(Root + "Board/Prizes")!.Children;
        for (var i = 0; i < cells.Count; i++)
        {
            var stage = 1 + (i * (Cup.StageCount - 1) / (cells.Count - 1));
            cells[i].SetActive(true);
            cells[i].Find("Icon")!.Get<Image>()!.Sprite = Stage.Assets.Sprite("CookingMasterCupAtlas/" + Cup.GetGift(stage)?.PackUI, Name);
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
