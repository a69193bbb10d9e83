/*
 * Offers two ways out for one card: play on for leaves, or pay gems for those that are missing.
 * Open sets the card before the window shows, and both the price on the button and the charge in
 * Buy come from Missing. When the gems are paid, Buy empties the purse, gives the card and tells
 * the other windows. When they are not, it leads to the store instead.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Store.Window;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The player has too few leaves for a card, and can pay gems for the rest.</summary>
public sealed class ThanksGivingLackOfResourcesController : EventWindow
{
    private ThanksGivingActivityCardConfig _card = new();

    protected override ActivityEntityBaseModel Event => Festival;

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    /// <summary>
    /// Worked out anew on each read, so it follows the purse. With a price of 50 and 30 leaves it
    /// is 20.
    /// </summary>
    private int Missing => _card.RedeemPrice - Festival.Leaves;

    public static void Open(ThanksGivingActivityCardConfig card) => Festival.OpenWindow<ThanksGivingLackOfResourcesController>(window => window._card = card);

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "__ButtonLevel", _ => Close(static () => Festival.Play("buy")));
        BindEvent(Root + "Board/__ButtonBuy", _ => Close(Buy));
    }

    protected override void OnOpenWindow()
    {
        if (_card is not { } card)
            return;
        HarvestCard.Show(GetItem(Root + "Card")!, card);
        GetItem<Label>(Root + "Board/Missing/Text")!.Text = $"{Missing}";
        GetItem<Label>(Root + "Board/__ButtonBuy/Price")!.Text = $"{Festival.GetDiamond(Missing)}";
        // The texts of the template suit a running festival. Once it is over, the wait hint goes
        // and the level button gets another label.
        if (Festival.IsActivityOpened)
            return;
        GetItem(Root + "Board/Wait")!.SetActive(false);
        GetItem<Label>(Root + "__ButtonLevel/Text")!.Text = "&key.UI_harvest_play";
    }

    /// <summary>Whoever has to buy gems first comes back for the card.</summary>
    private void Buy()
    {
        var reason = ThanksGivingActivityBI.RedeemCardItemChangeReason(_card.CardID);
        if (!Manager<DiamondModel>.Instance.CostDiamond(Festival.GetDiamond(Missing), reason))
        {
            var extra = new BIIAPExtra
            {
                Placement = MonetizationIAPEventPlacement.PLACEMENT_LOBBY_DIAMOND_INDICATOR,
                Data1 = $"{Festival.ActivityType}",
                Data2 = $"{_card.CardID}",
            };
            // Leaves and card are untouched on this path. Closing the store opens the festival's
            // main window, not this one.
            StoreUIController.Open(extra: extra, onCloseOver: static () => Festival.OpenMain());
            return;
        }

        // Gems have paid for the missing part, so all leaves go: of 50, 20 in gems and 30 from the
        // purse. It must come after the charge, which still needs the old number.
        Festival.AddScoreCount(-Festival.Leaves, reason);
        Festival.TakeCard(_card.CardID);
        Manager<EventDispatcher>.Instance.DispatchEvent(new GalleryRefreshMainUIEvent(_card.CardID));
    }
}
