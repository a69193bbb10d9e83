namespace Quillo.Game.Store.Payments;

/// <summary>A subscription that runs.</summary>
/// <param name="ExpireDate">When it ends, in milliseconds since 1970.</param>
/// <param name="RemainingTime">The milliseconds until then.</param>
public sealed record SubscriptionInfo(long ExpireDate, long RemainingTime);
