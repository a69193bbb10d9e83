/*
 * Fills the window of the harvest album with the player's cards and progress, and leads on to
 * sharing, the festival or a card's text. PrivateAwake binds the buttons, while OnOpenWindow draws
 * from the model, so Album must be set before the window opens. ShowNews then gives each cell its
 * mark and its tap, which ends in Tell.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The harvest album.</summary>
public sealed class GalleryThanksgivingController : UIWindowController, IHolidayAlbumWindow
{
    private const string Content = "ROOT/__ContentGroup";
    private const string Foot = "ROOT/Foot/";

    private GalleryActivityModel? _model;

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    private static GalleryActivityModelManager Albums => Manager<GalleryActivityModelManager>.Instance;

    public GalleryActivityModel Album
    {
        set => _model = value;
    }

    public override bool OnBack()
    {
        Leave(GetItem("ROOT"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("ROOT/__backBtn", _ => OnBack());
        BindEvent(Foot + "__cardPackageBtn", static _ => OnBtnCardPackage());
        BindEvent(Content + "/__BgButton", _ => Festival.Share(_model));
        // Both are false once the last basket is claimed: the way to the festival goes, though the
        // album can still be seen.
        GetItem(Foot + "__cardPackageBtn")!.SetActive(Festival.IsActivityOpened || Festival.IsActivityInReward);
    }

    protected override void OnOpenWindow()
    {
        if (_model is not { } model)
            return;
        GetItem<Image>(Content + "/__BgButton/Tray")!.Sprite = model.Config.BgSprite;
        GetItem<Image>("ROOT/Banner")!.Sprite = model.Config.BannerSprite;
        // Counts the album's cards, also those from earlier festivals, unlike
        // Festival.MyCardsCount.
        var owned = Albums.MyCardsCount(model.Config.ActivityType);
        GetItem<Button>(Content + "/__BgButton")!.Enabled = GetItem<TouchArea>(Content + "/__BgButton")!.Enabled = owned > 0;
        // With 3 of 12 cards the bar jumps to 0.25. The cast keeps the fraction, and Max avoids
        // dividing by zero for an album without cards.
        GetItem<ProgressBar>(Foot + "Progress/Bar")!.JumpTo((float)owned / Math.Max(model.Cards.Count, 1));
        GetItem<Label>(Foot + "Progress/Text")!.Text = $"{owned}/{model.Cards.Count}";
        foreach (var cell in GalleryThanksGivingCell.ShowAll(GetItem(Content)!, model))
            ShowNews(cell);
        // Has to follow ShowNews, which asks IsNewCard; flagged earlier, new cards would lose
        // their mark on this visit.
        foreach (var card in model.Cards)
            Albums.SaveHasShownNewFlag(card.CardId);
    }

    private static void OnBtnCardPackage()
    {
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        Festival.OpenMain();
    }

    private void ShowNews(GalleryThanksGivingCell cell)
    {
        cell.Slot.Find("New")!.SetActive(cell.Card is not null && Albums.IsNewCard(cell.Card.CardId));
        var button = cell.Slot.Get<Button>()!;
        button.Springs = true;
        button.Sound = SfxNameConst.button_s;
        button.SetListener(() => Tell(cell));
    }

    /// <summary>What the card says is a surprise for those who have it.</summary>
    private static void Tell(GalleryThanksGivingCell cell)
    {
        // For an empty cell the first test already returns, so no tip window is opened.
        if (cell.Card is not { } card || Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) is not TipBoxController tip)
            return;
        var name = Texts.Get(card.CardName);
        tip.ShowTipMsg(Albums.IsMyCard(card.CardId) ? $"{name}\n{Texts.Get(card.Desc)}" : name, cell.Slot);
    }
}
