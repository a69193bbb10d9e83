/*
 * Shows the gift of one stage, first closed and then open, with the rewards handed to Open. The
 * rewards have been received before, so the window only displays them.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>The gift of a stage springs open.</summary>
public sealed class CookingMasterCupRewardController : EventRewardWindow
{
    private int _stage;

    protected override ActivityEntityBaseModel Event => Cup;

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    /// <summary>
    /// Null when no window opened; the caller must then go on by itself. The stage is counted from
    /// 1 and has to be set here, since OnOpenWindow picks picture and title by it.
    /// </summary>
    public static CookingMasterCupRewardController? Open(IReadOnlyList<(int Id, int Count)> rewards, int stage) =>
        Cup.OpenWindow<CookingMasterCupRewardController>(window => (window.Rewards, window._stage) = (rewards, stage));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var stage = _stage;
        var gift = $"CookingMasterCupAtlas/{Cup.GetGift(stage)?.PackUI}";
        ShowBox("Gift", Stage.Assets.Sprite(gift, Name), Stage.Assets.Sprite(gift + "-open", Name));
        GetItem(Root + "Title")!.GetInTree<Label>()!.Text = Texts.Get("&key.UI_cup_gift_yours", stage);
    }
}
