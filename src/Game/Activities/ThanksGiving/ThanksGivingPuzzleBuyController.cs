/*
 * Leads one card from offer to sale in a single window. Open sets the card, OnOpenWindow draws it
 * and finds its cell on the album board, and Buy sells it, then switches cell, picture and buttons
 * to the owned look. The main window hears of it only on the way out, through the event in OnBack,
 * so every exit that should report a purchase has to go through there.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Sharing;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>Sells a card for leaves, and shows its place in the album.</summary>
public sealed class ThanksGivingPuzzleBuyController : EventWindow
{
    private const string Buttons = Root + "Buttons/";

    private ThanksGivingActivityCardConfig _card = new();
    /// <summary>
    /// Stays null when the album has no cell for the card; the sale works without it, hence the
    /// null checks.
    /// </summary>
    private GalleryThanksGivingCell? _cell;

    protected override ActivityEntityBaseModel Event => Festival;

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    public static void Open(ThanksGivingActivityCardConfig card) => Festival.OpenWindow<ThanksGivingPuzzleBuyController>(window => window._card = card);

    /// <summary>The festival sees what was bought.</summary>
    public override bool OnBack()
    {
        Close(() =>
        {
            // Leaving without the card raises nothing. The main window answers this event by
            // looking for a basket to open, so it is sent from the close callback and not in the
            // middle of the purchase.
            if (Festival.HasCard(_card.CardID))
                Manager<EventDispatcher>.Instance.DispatchEvent(new GalleryRefreshMainUIEvent(_card.CardID));
        });
        return true;
    }

    protected override void PrivateAwake()
    {
        // Goes through OnBack and not straight to Close, or the button would skip the event.
        BindEvent(Root + "Close", _ => OnBack());
        BindEvent(Buttons + "__CostButton", _ => Buy());
        BindEvent(Buttons + "__ShareButton", static _ => Festival.Share(Festival.GetGalleryActivityModel()));
        BindEvent(Buttons + "__CheckButton", static _ => Festival.OpenAlbum());
    }

    protected override void OnOpenWindow()
    {
        if (_card is not { } card || Festival.GetGalleryActivityModel() is not { } album)
            return;
        HarvestCard.Show(GetItem(Root + "Card")!, card);
        GetItem<Label>(Root + "Card/Line")!.Text = album.Cards.FirstOrDefault(row => row.CardId == card.CardID)?.Desc ?? "";
        GetItem<Label>(Buttons + "__CostButton/__NumberText")!.Text = $"{card.RedeemPrice}";
        // ShowAll draws the whole board and returns its cells; the one that holds this card is
        // kept, to be selected and animated.
        _cell = GalleryThanksGivingCell.ShowAll(GetItem(Root + "Board/__ContentGroup")!, album).FirstOrDefault(cell => cell.Card?.CardId == card.CardID);
        _cell?.Select();
        _cell?.Slot.Get<Animator>()!.Play("PuzzleBuy_appear");
        ShowCounts();
    }

    private void ShowCounts()
    {
        GetItem<Label>(Root + "Board/__Mapleleaves/Text")!.Text = $"{Festival.Leaves}";
        // The first basket not yet claimed. When all are claimed it is null, and the line is
        // hidden. With 7 cards and a basket for 10 it reads 7/10.
        var next = Festival.Stages.FirstOrDefault(static stage => !Festival.IsStageClaimed(stage.Id));
        GetItem(Root + "Board/Next")!.SetActive(next is not null);
        GetItem<Label>(Root + "Board/Next")!.Text =
            Texts.Get("&key.UI_harvest_next", $"{Festival.MyCardsCount()}/{next?.NeedCard}");
    }

    private void Buy()
    {
        // The next festival may have begun meanwhile, with a new purse.
        if (Festival.Leaves < _card.RedeemPrice)
        {
            // Nothing is sold, and the window closes.
            OnBack();
            return;
        }

        // Hidden before the sale, so that a second tap can't sell the card again.
        GetItem(Buttons + "__CostButton")!.SetActive(false);
        Festival.Sell(_card);
        // Has to follow Sell, as the cell should show the card as owned.
        _cell?.Refresh();
        _cell?.Slot.Get<Animator>()!.Play("PuzzleBuy_complete");
        GetItem<Image>(Root + "Card")!.Sprite = Stage.Assets.Sprite(HarvestCard.BigServed, Name);
        GetItem<Animator>(Root + "Card")!.Play("served");
        GetItem(Buttons + "__ShareButton")!.SetActive(Manager<ShareModel>.Instance.CanShare);
        GetItem(Buttons + "__CheckButton")!.SetActive(true);
        // The sale changes both the leaves and the number of cards, so both are written again.
        ShowCounts();
    }
}
