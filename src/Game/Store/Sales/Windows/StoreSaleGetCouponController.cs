using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>Brings the coupon with which a sale begins. Each kind of sale that has one has a window of its own.</summary>
public abstract class StoreSaleGetCouponController : UIWindowController
{
    private const float SecondsToStore = 0.45f;
    private const float SizeAtStore = 0.2f;
    private const float FlightHeight = 1.2f;

    private StoreSaleConfigModel _sale = new();
    private Action? _onCloseOver;
    private bool _isTaken;

    public static void Open(StoreSaleConfigModel sale, Action onCloseOver) =>
        Manager<UIManager>.Instance.OpenCookingWindow<StoreSaleGetCouponController>(
            $"Common/StoreSale{sale.PlannedType}GetCoupon", UIWindowType.PopupTip, window => (window._sale, window._onCloseOver) = (sale, onCloseOver));

    /// <summary>There is no way but to take it.</summary>
    public override bool OnBack()
    {
        Take();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Floor/Button", _ => Take());

    /// <summary>Takes the sale, and what runs when the player has taken the coupon.</summary>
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

    /// <summary>The sale is open from this moment on. The ticket flies to the store, which then shows it.</summary>
    private void Take()
    {
        if (_isTaken)
            return;
        _isTaken = true;
        Manager<StoreSaleModel>.Instance.SaveClaimCard(_sale.ShopItemId);
        var ticket = GetItem("Floor/Ticket")!;
        ticket.Transform.ScaleTo(SizeAtStore, SecondsToStore);
        ticket.Transform.MoveInArcTo(PlaceOfStore(), FlightHeight, SecondsToStore)
            .Then(() => Leave(GetItem("Floor"), closed: _onCloseOver));
    }

    private Vector2 PlaceOfStore() => IHomeWindow.Opened?.Object.Find("LeftUI/ShopButton")?.Transform.Position ?? GetItem("Floor")!.Transform.Position;
}
