/*
 * Draws one card and sends a tap on it to the right window. Create makes the object from the
 * festival's template and hands the card to Init, which draws it. From then on Refresh reads
 * ownership from the festival whenever a card or basket event is heard. A tap leads to the buying
 * window or, with too few leaves, to the one that offers gems.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>A card on the string of the festival, with its price in leaves.</summary>
public sealed class ThanksGivingMainUICellController : Behaviour
{
    private ThanksGivingActivityCardConfig _card = new();

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    /// <summary>The player has leaves enough for it.</summary>
    public bool CanBuy => !IsOwned && _card.IsForSale && Festival.Leaves >= _card.RedeemPrice;

    private bool IsOwned => Festival.HasCard(_card.CardID);

    public static void Create(SceneObject parent, ThanksGivingActivityCardConfig card)
    {
        // If the template can't be made, the card is left out without an error.
        if (parent.Stage.Templates.Make($"UI/Cooking/{Festival.GetResFolder()}/ThanksGivingMainUICell", parent) is { } cell)
            cell.Add<ThanksGivingMainUICellController>().Init(card);
    }

    protected override void OnCreated()
    {
        Object.Get<Button>()!.Clicked += OnClick;
        // Which card the event is about doesn't matter, as Refresh looks up its own.
        Object.Hear(_ => Refresh(), GalleryRefreshMainUIEvent.EventType, ActivityStageCompletedEvent.EventType);
    }

    private void Init(ThanksGivingActivityCardConfig card)
    {
        _card = card;
        HarvestCard.Show(Object.Find("Card")!, card);
        Refresh();
    }

    private void Refresh()
    {
        Object.Get<Button>()!.Interactable = !IsOwned && _card.IsForSale;
        // Just one of the three states is on: for sale, owned, or neither, which means that the
        // card comes from a basket.
        Object.Find("Card/__StateGroup/__NormalState")!.SetActive(!IsOwned && _card.IsForSale);
        Object.Find("Card/__StateGroup/__FinishState")!.SetActive(IsOwned);
        Object.Find("Card/__StateGroup/InBasket")!.SetActive(!IsOwned && !_card.IsForSale);
        Object.Find("Card")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(IsOwned ? HarvestCard.Served : HarvestCard.Blank, Name);
    }

    private void OnClick()
    {
        // Taps count while the festival runs and in its reward phase; otherwise they do nothing,
        // not even a sound.
        if (!Festival.IsActivityOpened && !Festival.IsActivityInReward)
            return;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        // The exact price is enough: 30 leaves buy a card for 30.
        if (Festival.Leaves >= _card.RedeemPrice)
            ThanksGivingPuzzleBuyController.Open(_card);
        else
            ThanksGivingLackOfResourcesController.Open(_card);
    }
}
