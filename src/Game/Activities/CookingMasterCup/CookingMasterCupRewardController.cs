using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>The gift of a stage springs open. It is opened with what is in it, and with the stage.</summary>
public sealed class CookingMasterCupRewardController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Cup;

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        var stage = (int)arguments[1];
        var gift = $"CookingMasterCupAtlas/{Cup.GetGift(stage)?.PackUI}";
        ShowBox("Gift", Stage.Assets.Sprite(gift, Name), Stage.Assets.Sprite(gift + "-open", Name));
        GetItem(Root + "Title")!.GetInTree<Label>()!.Text = Texts.Get("&key.UI_cup_gift_yours", stage);
    }
}
