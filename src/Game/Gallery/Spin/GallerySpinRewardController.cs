/*
 * Shows the result of one turn of the card table and offers the next step. Open stores the model
 * in the window, and OnOpenWindow needs it to fill either the card places or the picture of a
 * thing, depending on whether the model has a card list. Next and SpinAgain both go through Leave
 * and hand it their follow-up as the closed callback: back to the shop or another turn. The
 * counters set on opening are taken off again in OnCloseWindow.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Spin;

/// <summary>What lay under the lid of the card table.</summary>
public sealed class GallerySpinRewardController : UIWindowController
{
    private const string Path = "GallerySpin/GallerySpinReward";
    private const string Root = "GallerySpinReward/";
    private const float CardScale = 0.72f;

    private GallerySpinModel? _model;

    public static void Open(GallerySpinModel result) => 
        Manager<UIManager>.Instance.OpenCookingWindow<GallerySpinRewardController>(Path, UIWindowType.PopupTip, window => window._model = result);

    /// <summary>
    /// Going back does the same as the next button, so the check for a full page is not skipped.
    /// </summary>
    public override bool OnBack()
    {
        Next();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Buttons/__NextButton", _ => Next());
        BindEvent(Root + "Buttons/__OneMoreButton", _ => SpinAgain());
        BindEvent(Root + "Buttons/__FreeButton", _ => SpinAgain());
    }

    protected override void OnOpenWindow()
    {
        if (_model is not { } model)
            return;
        GalleryTopUIController.SetCurrentShowType(GalleryTopUIController.CountersFor(model.GalleryLotteryModels ?? []));
        var table = model.RotaryTableConfig;
        GetItem<Label>(Root + "Buttons/__OneMoreButton/Price/__NumberText")!.Text = Utils.FormatNumber(table.ItemPrice);
        // The two tests exclude each other, so one button shows: a price of 1 or more gives the
        // paid one, 0 the free one.
        GetItem(Root + "Buttons/__OneMoreButton")!.SetActive(table.ItemPrice > 0);
        GetItem(Root + "Buttons/__FreeButton")!.SetActive(table.ItemPrice < 1);
        GetItem(Root + "Thing")!.SetActive(model.GalleryLotteryModels is null);
        if (model.GalleryLotteryModels is { } cards)
            ShowCards(cards);
        else
            ShowThing(table, model.Index);
    }

    protected override void OnCloseWindow(bool destroy) => GalleryTopUIController.RemoveLastShowType();

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);

    private void ShowCards(IReadOnlyList<GalleryLotteryModel> cards)
    {
        var cells = new List<GalleryCardCellController>();
        // The layout sets the number of places: the loop asks for Card0, Card1 and so on until one
        // is missing. With 3 cards and 5 places, Card0 to Card2 are filled and the last two are
        // hidden.
        for (var place = 0; TryGetItem($"{Root}RewardGroup/Card{place}", out var card); place++)
        {
            card.SetActive(place < cards.Count);
            if (place >= cards.Count)
                continue;
            var cell = GalleryCardCellController.Create(card);
            cell.Transform.Scale = new Vector2(CardScale);
            cell.InitAtLottery(cards[place]);
            cell.PlayDebrisAnimation();
            cells.Add(cell);
        }

        // Called after the loop, because it takes the finished list of cells.
        GetItem<GalleryTopUIController>("__GalleryTopUI")!.Receive(cells);

        Manager<GalleryModelManager>.Instance.CardIds4Reward.AddRange(cards.Select(static card => card.CardConfig.CardId));
    }

    private void ShowThing(RotaryTableConfig table, int plate)
    {
        // The card places are not touched on this path, so their whole group is hidden.
        GetItem(Root + "RewardGroup")!.SetActive(false);
        GetItem<Image>(Root + "Thing/Picture")!.Sprite = Stage.Assets.Sprite("UICommon/" + table.RotaryTablePicture[plate], Name);
        GetItem<Label>(Root + "Thing/Text")!.Text = GallerySpinPrize.Describe(table, plate);
    }

    /// <summary>Leads back to the card shop, unless a page is full now.</summary>
    private void Next() => Leave(GetItem("GallerySpinReward"), closed: static () =>
    {
        if (!Manager<GalleryModelManager>.Instance.CheckReward())
            GalleryFunctionsListPanelController.OpenAgain();
    });

    private void SpinAgain() => Leave(GetItem("GallerySpinReward"), closed: () => GalleryUtils.OneMoreSpin(_model!.RotaryTableConfig));
}
