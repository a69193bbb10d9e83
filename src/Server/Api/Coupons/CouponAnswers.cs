using Quillo.Protocol;

namespace Quillo.Server.Api.Coupons;

/// <summary>Takes in coupons, each once from each player.</summary>
internal sealed class CouponAnswers(ServerDatabase data)
{
    private readonly IReadOnlyList<CouponCode> _coupons = ServerTable.Read<IReadOnlyList<CouponCode>>("Coupons.coupons");
    private readonly ClaimTable _claims = new(data);

    public void AddTo(ApiAnswers answers) => answers.Add<CClaimCoupon, SClaimCoupon>(Claim);

    /// <summary>Whoever has claimed a coupon before is refused, but told what it held: the first answer may have been lost.</summary>
    private SClaimCoupon Claim(CClaimCoupon request, ApiCall call)
    {
        if (_coupons.FirstOrDefault(one => one.Id.Equals(request.CouponId.Trim(), StringComparison.OrdinalIgnoreCase)) is not { } coupon)
            throw new ApiError(ErrorCode.CouponNotExistsError, "no such coupon");
        var item = "coupon " + coupon.Id;
        var answer = new SClaimCoupon { Coupon = Make(coupon) };
        if (_claims.Has(call.PlayerId, item))
            throw new ApiError(ErrorCode.CouponAlreadyClaimedError, "claimed before", answer);
        if (call.Now >= coupon.End?.ToUnixTimeMilliseconds())
            throw new ApiError(ErrorCode.CouponExpireError, "it has ended");
        if (coupon.Players > 0 && _claims.Count(item) >= coupon.Players)
            throw new ApiError(ErrorCode.CouponNoMoreError, "others were faster");
        _claims.Add(call.PlayerId, item, call.Now);
        return answer;
    }

    private static Coupon Make(CouponCode coupon) => new()
    {
        CouponId = coupon.Id,
        Rewards = { coupon.Rewards.Select(static reward => new Coupon.Types.Reward { RewardType = reward.Key, RewardValue = reward.Value }) },
        Expire = (ulong)(coupon.End?.ToUnixTimeMilliseconds() ?? 0),
    };
}
