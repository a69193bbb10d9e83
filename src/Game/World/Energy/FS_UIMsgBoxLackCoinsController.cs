/*
 * Offers the missing amount of a resource for gems. Init has to run on the opened window, because
 * it fills the labels and keeps the amount, price, reason and callback that a later click on the
 * gem button uses. That click spends the gems first, and only if this succeeds does the window
 * leave, credit the resource and hand on the callback.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Store.Window;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.Energy;

/// <summary>Sells the money of the Food Street that the player lacks for something, or sends them to win it.</summary>
public sealed class FS_UIMsgBoxLackCoinsController : UIWindowController
{
    private const string Panel = "BaseBoard";
    private const string Icons = Panel + "/Icons";
    private const string UseDiamondButton = Panel + "/ButtonGroup/FS_UseDiamondButton";

    private int _resourceId;
    private int _missing;
    /// <summary>
    /// In gems: the chapter's Currency_Price times the missing amount, cut to a whole number but at
    /// least 1. At 0.5 each, 3 pieces make 1.5 and cost 1. Outside a chapter each piece counts as
    /// 1.
    /// </summary>
    private int _price;
    private Action? _callback;
    private ItemChangeReasonArgs _reason;

    private static UserData Wallets => GlobalSystem<UserData>.Instance;

    /// <param name="resourceId">What is missing.</param>
    /// <param name="missing">How much of it.</param>
    /// <param name="callback">Runs when it was bought.</param>
    /// <param name="reason">Why gems are spent.</param>
    public void Init(int resourceId, int missing, Action? callback, ItemChangeReasonArgs reason)
    {
        (_resourceId, _missing, _callback, _reason) = (resourceId, missing, callback, reason);

        // Nothing is given away, however cheap a single piece is.
        _price = Math.Max(1, (int)((Manager<FSModel>.Instance.GetCurrentFSInfo()?.Currency_Price ?? 1) * missing));
        var held = Wallets.GetRes(resourceId);
        Write(Icons + "/Held", Utils.FormatNumber(held));
        // The full sum needed, not the gems: with 30 held and 20 missing it reads 50.
        Write(Icons + "/Price", Utils.FormatNumber(held + missing));
        Write(Panel + "/Text", Texts.Get("&key.UI_street_lack_text", Utils.FormatNumber(missing)));
        Write(UseDiamondButton + "/Text", $"{missing}");
        Write(UseDiamondButton + "/Gems", $"{_price}");
        var coin = Wallets.GetResourceIcon(resourceId, isBig: true);
        foreach (var path in new[] { "/Golds", "/Needed/Coin1", "/Needed/Coin2", "/Needed/Coin3", "/Needed/Coin4" })
            GetItem<Image>(Icons + path)!.Sprite = coin;
        GetItem<Image>(UseDiamondButton + "/Coin")!.Sprite = coin;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/CloseButton", _ => Leave(GetItem(Panel)));
        BindEvent(UseDiamondButton, _ => ClickDiamond());
        // Leaves without buying, so the callback does not run, just as with the close button.
        BindEvent(Panel + "/ButtonGroup/ConfirmButton", _ => Leave(GetItem(Panel), closed: static () => CookingDataUtils.OpenCookingStart(-1)));
    }

    protected override void OnOpenWindow() => CommonUtils.TweenOpen(GetItem(Panel)!.Transform);

    private void Write(string path, string text) => GetItem<Label>(path)!.Text = text;

    private void ClickDiamond()
    {
        // When the gems are not spent, the store opens and this window is not left, so the same
        // offer can be clicked again.
        if (!Manager<DiamondModel>.Instance.CostDiamond(_price, _reason))
        {
            StoreUIController.Open(StoreUIController.StoreType.Purchase, MonetizationIAPEventPlacement.PLACEMENT_FS_BUY_STEAK_COIN);
            return;
        }

        // Explains the resource gained; _reason went with the gems spent.
        var reason = new ItemChangeReasonArgs(ItemChangeReason.PuchaseFsDeductSteakcoin);
        // The balance is read when the lambda runs, not taken from Init, so what changed in
        // between is kept.
        Leave(GetItem(Panel), () => Wallets.SetRes(_resourceId, Wallets.GetRes(_resourceId) + _missing, reason), _callback);
    }
}
