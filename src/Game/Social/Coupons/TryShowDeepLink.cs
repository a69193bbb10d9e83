using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Social.Coupons;

/// <summary>A coupon that was redeemed while the player was elsewhere.</summary>
public sealed class TryShowDeepLink : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<DeepLinkModel>.Instance.GiveCoupon(onCloseOver);
}
