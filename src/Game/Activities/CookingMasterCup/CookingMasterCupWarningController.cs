/*
 * Adds to the usual warning a picture of what is at stake: the plates of the stage being played,
 * with the current level as the next one, and that stage's gift, still closed. Both follow from
 * CurLevelIndex, counted over all stages from 0.
 */
using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>Shows the stage that would begin again.</summary>
public sealed class CookingMasterCupWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Cup;

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var stage = CookingMasterCupActivityModel.StageOf(Cup.CurLevelIndex);
        new CupPlates(GetItem(Root + "Stage/Plates")!, stage).Show(Cup.CurLevelIndex);
        GetItem<Image>(Root + "Stage/Gift")!.Sprite = Stage.Assets.Sprite("CookingMasterCupAtlas/" + Cup.GetGift(stage)?.PackUI, Name);
    }
}
