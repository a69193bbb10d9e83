/*
 * Lets the player buy a restaurant's golden ticket in a panel that stands in for the main fund
 * window. Callers use the static Open, which checks that the ticket is still sold, opens the panel
 * and then calls Init to fill it. The main window is hidden on opening and shown again once the
 * panel has closed.
 */
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Languages;
using Quillo.Game.Store;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>Sells the golden ticket of a restaurant.</summary>
public sealed class GoldTicketPurchasePanelController : UIWindowController
{
    private const string Frame = "Root/Frame/";

    private CFTabConfig _tab = null!;

    private static CookingFundMainUIController? Main => Manager<UIManager>.Instance.FindWindow<CookingFundMainUIController>("CookingFund");

    private static CookingFundModel Fund => Manager<CookingFundModel>.Instance;

    /// <summary>Spoons may have come to their end since the player saw the ticket.</summary>
    public static void Open(int mapId)
    {
        if (!Fund.IsTicketSold(Manager<CFConfigManager>.Instance.FindTab(mapId)!))
            Fund.TellTicketIsGone(static () => Main?.RefreshTabRedPoint());
        else
            (Manager<UIManager>.Instance.OpenCookingWindow("CookingFund/GoldTicketPurchasePanel", UIWindowType.PopupTip) as GoldTicketPurchasePanelController)?.Init(mapId);
    }

    public void Init(int mapId)
    {
        // The buy button depends on _tab, so Init must run before a click. OnOpenWindow leaves the
        // field alone, because Init runs only on the window that the opening call returns.
        _tab = Manager<CFConfigManager>.Instance.FindTab(mapId)!;
        GetItem(Frame + "Title")!.GetInTree<Label>()!.Text = _tab.GoldShopTitle;
        GetItem<Label>(Frame + "DescText")!.Text = Fund.DescribeTicket(_tab, _tab.GoldShopText);
        GetItem<Label>(Frame + "Once")!.Text = Texts.Get("&key.UI_Cooking_Fund_Once", CookingFundMainUIController.NameOf(mapId));
        GetItem<Label>("Root/Buttons/BuyButton/PriceText")!.Text =
            Manager<StoreUIModel>.Instance.GetPriceText(Manager<GameConfigManager>.Instance.GetShopConfig(_tab.ShopItemId));
    }

    public override bool OnBack()
    {
        OnClickCloseButton();
        return true;
    }

    /// <summary>
    /// The back key, both closing buttons and a purchase that is refused come through here, since
    /// this is what brings the main window back. Without an open main window, Main is null and
    /// nothing is shown.
    /// </summary>
    public void OnClickCloseButton() => Leave(GetItem("Root"), closed: static () => Main?.SetUIVisible(true));

    protected override void PrivateAwake()
    {
        BindEvent(Frame + "CloseButton", _ => OnClickCloseButton());
        BindEvent("Root/Buttons/LaterButton", _ => OnClickCloseButton());
        BindEvent(Frame + "InfoButton", static _ => Manager<UIManager>.Instance.OpenCookingWindow("CookingFund/CookingFundHelp", UIWindowType.PopupTip));
        BindEvent("Root/Buttons/BuyButton", _ => OnClickBuy());
    }

    protected override void OnOpenWindow()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_COOKING_FUND_PURCHASE_POP);
        Main?.SetUIVisible(false);
    }

    private void OnClickBuy()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_COOKING_FUND_PURCHASE_BTN, $"{_tab.BindCookingId}");
        // False means that the ticket can't be bought any more; the panel's own closing method is
        // handed on, so that the main window returns too.
        if (!Fund.BuyTicket(_tab))
            Fund.TellTicketIsGone(OnClickCloseButton);
    }
}
