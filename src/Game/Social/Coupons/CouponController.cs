/*
 * Shows one coupon that DeepLinkModel has settled, in one of two forms. Open passes the data to
 * SetData, which either stamps the ticket with the reason for a refusal or lays out a cell for
 * each reward. A refused coupon is simply closed, while a good one goes through TakeAll, which
 * grants the rewards, lets them fly and leaves after a wait. Both ways end by running the callback
 * given to Open, once the window has left.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Social.Coupons;

/// <summary>A coupon with what it holds, or with a stamp that says why it holds nothing.</summary>
public sealed class CouponController : UIWindowController
{
    private const string Path = "Common/Coupon";
    private const string Panel = "Coupon";
    private const string Ticket = Panel + "/Ticket";
    private const string Cell = "UI/Cooking/Common/CouponGiftbagReward";

    /// <summary>
    /// Filled by AddCell and read by TakeAll, which needs each cell as the place its reward flies
    /// from.
    /// </summary>
    private readonly List<(SceneObject Cell, RewardsConfig Reward, int Amount)> _cells = [];
    private CouponData _coupon = new("");
    private Action? _onCloseOver;

    /// <summary>
    /// DeepLinkModel.GiveCoupon asks this first, so a second coupon does not open over one that is
    /// still being looked at.
    /// </summary>
    public static bool IsAnyOpen => Manager<UIManager>.Instance.GetOpenedWindowByPath<CouponController>(Path) is { IsOpen: true };

    /// <param name="coupon">What has become of it.</param>
    /// <param name="items">Amounts by reward.</param>
    /// <param name="onCloseOver">Runs once, when the player is done with it.</param>
    /// <returns>Whether it has opened.</returns>
    internal static bool Open(CouponData coupon, IReadOnlyDictionary<int, int> items, Action? onCloseOver)
    {
        // When the window does not open, the callback is not kept and will not run. The caller
        // learns this from the false.
        if (Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip) is not CouponController window)
            return false;
        window._onCloseOver = onCloseOver;
        window.SetData(coupon, items);
        return true;
    }

    /// <summary>What it holds is not left behind.</summary>
    public override bool OnBack()
    {
        // Going back from a good coupon takes the rewards as well. While they are already flying,
        // TakeAll returns at once and the window leaves by itself.
        if (_coupon.IsError)
            Leave(GetItem(Panel), closed: _onCloseOver);
        else
            TakeAll();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Button", _ => TakeAll());
        BindEvent(Panel + "/CloseButton", _ => OnBack());
    }

    protected override void OnOpenWindow() => IHomeWindow.Opened?.ShowRoomInfo(false);

    protected override void OnCloseWindow(bool destroy)
    {
        // Ends the flight however the window came to close, also when LeaveLater has not run to
        // its end.
        RewardFlight.End();
        IHomeWindow.Opened?.ShowRoomInfo(true);
    }

    private void SetData(CouponData coupon, IReadOnlyDictionary<int, int> items)
    {
        _coupon = coupon;
        if (coupon.IsError)
        {
            ShowStamp(coupon.Desc);
            return;
        }

        GetItem<Label>(Panel + "/Line/Text")!.Text = "&key.UI_take_your_reward_text";
        foreach (var (id, amount) in items)
            AddCell(id, amount);
    }

    private void AddCell(int id, int amount)
    {
        var cell = Stage.Templates.Make(Cell, GetItem(Ticket + "/goods/Content"))!;
        // The ids come from DeepLinkModel, which has left out the reward types it could not read,
        // so a config is expected for each one here.
        var reward = Manager<GameConfigManager>.Instance.GetRewardConfigById(id)!;
        cell.Find("Image")!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(reward.BigImage);
        cell.Find("Text")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, amount);
        _cells.Add((cell, reward, amount));
    }

    private void ShowStamp(string reason)
    {
        GetItem<Image>(Ticket + "/Sheet")!.Sprite = Stage.Assets.Sprite("SaleAtlas/coupon-grape", nameof(CouponController));
        GetItem(Ticket + "/Stub")!.Alpha = 0.4f;
        GetItem(Ticket + "/Stub/Valid")!.SetActive(false);
        // The reason is the middle of two text keys: "expire" gives UI_coupon_stamp_expire for the
        // stamp and UI_errmsg_coupon_expire_error for the line below. A new reason in
        // DeepLinkModel.ReasonOf needs both texts.
        GetItem<Label>(Ticket + "/Stamp/Word")!.Text = $"&key.UI_coupon_stamp_{reason}";
        GetItem(Ticket + "/Stamp")!.SetActive(true);
        GetItem<Label>(Panel + "/Line/Text")!.Text = $"&key.UI_errmsg_coupon_{reason}_error";
        GetItem(Panel + "/Paper")!.SetActive(false);
        // With nothing to take, the button that takes gives way to the one that closes, which
        // leads to OnBack.
        GetItem(Panel + "/Button")!.SetActive(false);
        GetItem(Panel + "/CloseButton")!.SetActive(true);
        GetItem(Panel + "/Cat")!.SetActive(true);
        GetItem<Animator>(Panel)!.Play("stamped");
    }

    private void TakeAll()
    {
        // The button's state is also the lock: once it is off, a second tap or a step back can't
        // start another flight or another LeaveLater.
        if (GetItem<Button>(Panel + "/Button") is not { Interactable: true } button)
            return;
        button.Interactable = false;
        // Granted before anything moves, so the rewards don't depend on the animation being seen
        // to its end. Grant also marks the coupon as taken, and a repeated call for it adds
        // nothing.
        Manager<DeepLinkModel>.Instance.Grant(_coupon.CouponId);
        GetItem<Animator>(Panel)!.Play("tear");
        RewardFlight.Begin();
        foreach (var (cell, reward, amount) in _cells)
            RewardFlight.Fly(reward, amount, cell);
        StartRoutine(LeaveLater());
    }

    private IEnumerator<Wait?> LeaveLater()
    {
        // Leaving sooner would close the window, and OnCloseWindow would end the flight before the
        // rewards arrive.
        yield return Wait.Seconds(RewardFlight.Seconds);
        Leave(GetItem(Panel), closed: _onCloseOver);
    }
}
