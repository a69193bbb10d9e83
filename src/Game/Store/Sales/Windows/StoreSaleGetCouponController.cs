using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>Brings the coupon with which a sale begins. Each kind of sale that has one has a window of its own.</summary>
/// <param name="placement">For analytics of what is bought with it.</param>
public abstract class StoreSaleGetCouponController(MonetizationIAPEventPlacement placement) : UIWindowController
{
    private StoreSaleConfigModel _sale = new();
    private Action? _onCloseOver;

    public static void Open(StoreSaleConfigModel sale, Action onCloseOver) =>
        Manager<UIManager>.Instance.OpenCookingWindow<StoreSaleGetCouponController>(
            $"Common/StoreSale{sale.PlannedType}GetCoupon", UIWindowType.PopupTip, window => (window._sale, window._onCloseOver) = (sale, onCloseOver));

    /// <summary>There is no way but to take it. Whoever steps back uses it another time.</summary>
    public override bool OnBack()
    {
        Take(_onCloseOver);
        return true;
    }

    protected override void PrivateAwake() =>
        BindEvent("Floor/Button", _ => Take(() => StoreSaleReport.OpenStore(_sale, placement, _onCloseOver)));

    /// <summary>Takes the sale, and what runs when the player has left the store.</summary>
    protected override void OnOpenWindow()
    {
        if (_sale is not { } sale)
            return;
        StoreSaleReport.Send(sale, OpsEventAction.PopCoupon);
        GetItem<Label>("Floor/Ticket/BuyText")!.Text = Texts.Get("&key.UI_store_bogo_buy_n_text", sale.PaidPacks);
        GetItem<Label>("Floor/Front/Line")!.Text = sale.Describe("UI_store_bogo_email_");
        var isCheaper = TryGetItem("Floor/Ticket/Num/Text", out var num);
        if (isCheaper)
            num!.Get<Label>()!.Text = $"−{sale.StoreSaleData2}%";
        GetItem<Label>("Floor/Ticket/GetText")!.Text = isCheaper ? "&key.UI_store_bogo_next_text" : Texts.Get("&key.UI_store_bogo_get_n_text", sale.WonPacks);
        GetItem("Floor/Front/Timer")!.GetOrAdd<StoreSaleCountdown>().Sale = sale;
    }

    /// <summary>The sale is open from this moment on.</summary>
    private void Take(Action? next) =>
        Leave(GetItem("Floor"), answer: () => Manager<StoreSaleModel>.Instance.SaveClaimCard(_sale.ShopItemId), closed: next);
}
