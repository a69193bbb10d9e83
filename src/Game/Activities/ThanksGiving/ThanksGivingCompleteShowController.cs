/*
 * Fills the window once, on opening: the festival says which cards the player has, the album says
 * which cards there are, and each place gets one card drawn as owned or missing. It listens to no
 * event, so what it shows is the state at that moment. The two buttons only close it or lead on to
 * the album.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>All cards above the whole table. It celebrates the full album; before, it shows how far that is.</summary>
public sealed class ThanksGivingCompleteShowController : EventWindow
{
    protected override ActivityEntityBaseModel Event => Festival;

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    protected override void PrivateAwake()
    {
        BindEvent(Root + "__BackButton", _ => Close());
        BindEvent(Root + "__SwitchToGalleryButton", static _ => Festival.OpenAlbum());
    }

    protected override void OnOpenWindow()
    {
        // Without an album there is nothing to compare with, and the window keeps the look of its
        // template.
        if (Festival.GetGalleryActivityModel() is not { } album)
            return;
        var owned = Festival.MyCards;
        var isFull = owned.Count == album.Cards.Count;
        GetItem<Label>(Root + "Title")!.Text = isFull ? "&key.UI_harvest_full" : "&key.UI_harvest_table";
        GetItem(Root + "Party")!.SetActive(isFull);
        GetItem<FeastTable>(Root + "Table")!.Show(album.Config, owned);
        if (isFull)
            GetItem<FeastTable>(Root + "Table")!.Cheer();
        // Zip stops at the shorter side: places beyond the last card stay as they are, and cards
        // beyond the last place are not shown.
        foreach (var (place, card) in GetItem(Root + "Cards")!.Children.Zip(album.Cards))
        {
            var isOwned = Festival.HasCard(card.CardId);
            // A missing card uses a second picture named after the first, so "pie" becomes
            // "pie-gap".
            place.Find("Card/Icon")!.Get<Image>()!.Sprite = album.Config.CardSprite(isOwned ? card.ImageName : card.ImageName + "-gap");
            place.Find("Card/Name")!.Get<Label>()!.Text = card.CardName;
            place.Find("Card/Done")!.SetActive(isOwned);
            place.Find("Card")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(isOwned ? HarvestCard.Served : HarvestCard.Blank, Name);
        }
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
}
