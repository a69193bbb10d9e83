/*
 * Shows a product with its price and passes the player's choice to a callback. Open hands product,
 * price and callback to the window, and the buttons bound in PrivateAwake lead to Close, which
 * answers once the window has left. Answer empties the callback as it calls it, so a window
 * answers at most once.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.UI.Windows;

namespace Quillo.Services.Store;

/// <summary>
/// Asks for the money, which is play money: nobody can take it for a real payment. The answer is null when the player has
/// paid, and the reason when not.
/// </summary>
public sealed class TillController : UIWindow
{
    private const string Path = "Common/Till";

    private ShopConfig? _product;
    private string? _price;
    private Action<PurchaseFailureReason?>? _answered;

    public static void Open(ShopConfig product, string price, Action<PurchaseFailureReason?> answered)
    {
        // Without a window nobody could press a button, so the caller gets its answer here instead
        // of waiting.
        if (Manager<UIManager>.Instance.OpenCookingWindow<TillController>(
            Path, UIWindowType.PopupTip, till => (till._product, till._price, till._answered) = (product, price, answered)) is null)
            answered(PurchaseFailureReason.PurchasingUnavailable);
    }

    public override bool OnBack()
    {
        Close(PurchaseFailureReason.UserCancelled);
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("Panel/Sale/PayButton", _ => Close(failure: null));
        // Declining only swaps the panels; the answer falls in the refusal, where LaterButton
        // reports it and AgainButton leads back to the sale.
        BindEvent("Panel/Sale/DeclineButton", _ => ShowRefusal(isRefused: true));
        BindEvent("Panel/Sale/CancelButton", _ => Close(PurchaseFailureReason.UserCancelled));
        BindEvent("Panel/Refusal/LaterButton", _ => Close(PurchaseFailureReason.PaymentDeclined));
        BindEvent("Panel/Refusal/AgainButton", _ => ShowRefusal(isRefused: false));
    }

    protected override void OnOpenWindow()
    {
        var product = _product ?? Manager<GameConfigManager>.Instance.GetShopConfig(4);
        var price = _price ?? Manager<StoreUIModel>.Instance.GetPriceText(product);
        ProductPicture.Show(FindObj("Panel/Sale/Goods/Icon")!.Get<Image>()!, product.Image, height: 126, width: 164);
        FindObj("Panel/Sale/Goods/Name")!.Get<Label>()!.Text = product.Name;
        FindObj("Panel/Sale/Goods/Price")!.Get<Label>()!.Text = price;
        var gems = StoreUIModel.GemsOf(product);
        FindObj("Panel/Sale/Goods/Gems")!.SetActive(gems > 0);
        FindObj("Panel/Sale/Goods/Gems/Text")!.Get<Label>()!.Text = Utils.FormatNumber(gems);
        ShowRefusal(isRefused: false);
    }

    /// <summary>
    /// A window destroyed without Close counts as cancelled. After Close has answered, the callback
    /// is null and nothing happens.
    /// </summary>
    protected override void OnDestroyed() => Answer(PurchaseFailureReason.UserCancelled);

    private void ShowRefusal(bool isRefused)
    {
        FindObj("Panel/Sale")!.SetActive(!isRefused);
        FindObj("Panel/Refusal")!.SetActive(isRefused);
    }

    private void Close(PurchaseFailureReason? failure)
    {
        // A second press while the window leaves must neither play the sound again nor change the
        // answer.
        if (IsLeaving)
            return;
        if (failure is null)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.coin_add);
        Leave(FindObj("Panel"), () => Answer(failure));
    }

    private void Answer(PurchaseFailureReason? failure)
    {
        // Emptied before the call, so that a callback which destroys the window does not get a
        // second answer.
        var answered = _answered;
        _answered = null;
        answered?.Invoke(failure);
    }
}
