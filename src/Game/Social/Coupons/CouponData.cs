namespace Quillo.Game.Social.Coupons;

/// <summary>What has become of a coupon, for the player to see.</summary>
/// <param name="CouponId">The coupon.</param>
/// <param name="Desc">The key of the reason when it holds nothing; empty when it does.</param>
internal sealed record CouponData(string CouponId, string Desc = "")
{
    public bool IsError => Desc.Length > 0;
}
