namespace Quillo.Server.Api.Coupons;

/// <summary>A coupon that players may find.</summary>
/// <param name="Id">The code, in capital letters.</param>
/// <param name="Rewards">Amounts by the names of the game's reward table.</param>
/// <param name="End">Nobody gets anything for it from then on.</param>
/// <param name="Players">So many get something for it; 0 for all.</param>
internal sealed record CouponCode(string Id, IReadOnlyDictionary<string, uint> Rewards, DateTimeOffset? End = null, int Players = 0);
