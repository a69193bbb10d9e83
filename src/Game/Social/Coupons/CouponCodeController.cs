/*
 * Takes a typed code and sends it one of two ways. Try hands what InvitationCard can read to
 * InvitationModel once the window has left, and sends anything else to DeepLinkModel.Claim. The
 * claim comes back through OnAnswered, which closes the window if it is still there. The coupon
 * itself is shown by DeepLinkModel, not from here.
 */
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.UI;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Social.Friends;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Social.Coupons;

/// <summary>The player types the code of a coupon, or of a friend's card.</summary>
public sealed class CouponCodeController : UIWindowController
{
    private const string Path = "Common/CouponCode";
    private const string Panel = "CouponCode";
    private const float ShakeSeconds = 0.3f;

    private TextField Field => GetItem<TextField>(Panel + "/Field/Code")!;

    public static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip);

    public override bool OnBack()
    {
        Leave(GetItem(Panel));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Title/close", _ => OnBack());
        BindEvent(Panel + "/Button", _ => Try());
        Field.Filter = static letter => char.IsLetterOrDigit(letter) || letter == '-';
        Field.Submitted += Try;
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        Field.Focus();
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void Try()
    {
        if (Field.Text.Length == 0)
        {
            GetItem(Panel + "/Field")!.Transform.ShakePlace(4, ShakeSeconds);
            return;
        }

        // A friend's card has to be tried first, because Claim takes any text as the id of a
        // coupon.
        if (InvitationCard.Read(Field.Text) is { } code)
        {
            Leave(GetItem(Panel), closed: () => Manager<InvitationModel>.Instance.Accept(code));
            return;
        }

        GetItem<Button>(Panel + "/Button")!.Interactable = false;
        // DeepLinkModel puts codes from links in upper case too, so "abc-1" typed here and "ABC-1"
        // from a link are one entry in the save.
        Manager<DeepLinkModel>.Instance.Claim(Field.Text.ToUpperInvariant(), OnAnswered);
    }

    /// <summary>What the coupon holds shows above this window.</summary>
    private void OnAnswered(bool isAnswered)
    {
        // The answer may come after the player has left. Claim calls this before it shows the
        // coupon, so this window is already told to close by then.
        if (!Object.IsDying && !IsLeaving)
            CloseWindowWithinUIMgr(destroy: true);
        // False means neither a present nor a final refusal. A new coupon then stays in the save
        // as unanswered and is tried again later, which is what the notice tells the player.
        if (isAnswered || Manager<AccountManager>.Instance.OfferToPlayHere())
            return;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            Picture = NoticePicture.Network,
            Heading = "&key.UI_mail_offline_title",
            DescString = "&key.UI_coupon_later_text",
        });
    }
}
