using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>Tells that gems are on sale. Each kind of sale has a window of its own.</summary>
/// <param name="placement">For analytics of what is bought after it.</param>
public abstract class StoreSaleNoticeController(MonetizationIAPEventPlacement placement) : UIWindowController
{
    private StoreSaleConfigModel _sale = new();
    private Action? _onCloseOver;

    /// <summary>The number that the sale shouts about.</summary>
    protected virtual string? NumText(StoreSaleConfigModel sale) => null;

    public static void Open(StoreSaleConfigModel sale, Action onCloseOver) =>
        Manager<UIManager>.Instance.OpenCookingWindow<StoreSaleNoticeController>(
            $"Common/StoreSale{sale.PlannedType}Notice", UIWindowType.PopupTip, window => (window._sale, window._onCloseOver) = (sale, onCloseOver));

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("Root/CloseButton", _ => Close());
        BindEvent("Root/CheckButton", _ => GoToStore());
        BindEvent("Root/InfoButton", _ => Explain());
    }

    /// <summary>Takes the sale, and what runs when the player is done with it.</summary>
    protected override void OnOpenWindow()
    {
        if (_sale is not { } sale)
            return;
        StoreSaleReport.Send(sale, OpsEventAction.PopMain);
        GetItem<Label>("Root/Line")!.Text = sale.Describe(sale.IsOwing ? "UI_sale_waits_" : "UI_sale_line_");
        if (NumText(sale) is { } text)
            GetItem<Label>("Root/Goods/Num/Text")!.Text = text;
        var countdown = GetItem("Root/Timer")!.GetOrAdd<StoreSaleCountdown>();
        (countdown.Sale, countdown.Key) = (sale, "&key.UI_sale_ends_in");
    }

    private void Close() => Leave(GetItem("Root"), closed: _onCloseOver);

    /// <summary>Whatever comes after the notice waits until the player has left the store.</summary>
    private void GoToStore() => Leave(GetItem("Root"), closed: () =>
    {
        StoreSaleReport.Send(_sale, OpsEventAction.Play);
        StoreSaleReport.OpenStore(_sale, placement, _onCloseOver);
    });

    private void Explain() => (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)
        ?.ShowTipMsg(_sale.Describe("UI_store_tips_"), GetItem("Root/InfoButton")!);
}
