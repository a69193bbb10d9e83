using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Sales;

/// <summary>Brings the coupon with which a sale begins. Each kind of sale that has one has a window of its own.</summary>
/// <param name="placement">For analytics of what is bought after it.</param>
public abstract class StoreSaleGetCouponController(MonetizationIAPEventPlacement placement) : UIWindowController
{
    private StoreSaleConfigModel _sale = new();
    private Action? _onCloseOver;

    public static void Open(StoreSaleConfigModel sale, Action onCloseOver) =>
        Manager<UIManager>.Instance.OpenCookingWindow($"Common/StoreSale{sale.PlannedType}GetCoupon", UIWindowType.PopupTip, sale, onCloseOver);

    /// <summary>There is no way but to take it.</summary>
    public override bool OnBack()
    {
        Take();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Floor/Button", _ => Take());

    /// <summary>Takes the sale, and what runs when the player has left the store after it.</summary>
    protected override void OnOpenWindow(object[] arguments)
    {
        if (arguments is not [StoreSaleConfigModel sale, Action onCloseOver])
            return;
        (_sale, _onCloseOver) = (sale, onCloseOver);
        StoreSaleReport.Send(sale, OpsEventAction.PopCoupon);
        GetItem<Label>("Floor/Ticket/BuyText")!.Text = Format("&key.UI_store_bogo_buy_n_text", sale.PaidPacks);
        GetItem<Label>("Floor/Ticket/GetText")!.Text = Format("&key.UI_store_bogo_get_n_text", sale.WonPacks);
        GetItem<Label>("Floor/Front/Line")!.Text = sale.Describe("UI_store_bogo_email_");
        if (TryGetItem("Floor/Ticket/Num/Text", out var num))
            num.Get<Label>()!.Text = $"−{sale.StoreSaleData2}%";
        GetItem("Floor/Front/Timer")!.GetOrAdd<StoreSaleCountdown>().Sale = sale;
    }

    private static string Format(string key, int count) => Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat(key, $"{count}");

    /// <summary>The sale is open from this moment on, and the store shows it.</summary>
    private void Take() => Leave(
        GetItem("Floor"),
        answer: () =>
        {
            Manager<StoreSaleModel>.Instance.SaveClaimCard(_sale.ShopItemId);
            StoreSaleReport.Send(_sale, OpsEventAction.ClaimCoupon);
        },
        closed: () => StoreSaleReport.OpenStore(_sale, placement, _onCloseOver));
}
