namespace Quillo.Game.Store.Payments;

/// <summary>A subscription that runs.</summary>
/// <param name="ExpireDate">When it ends, in milliseconds since 1970.</param>
/// <param name="RemainingTime">The milliseconds until then.</param>
/// <param name="SubscriptionPeriod">For how many milliseconds the player pays at once.</param>
/// <param name="FreeTrialPeriod">How many of them were free at the beginning; 0 for none.</param>
public sealed record SubscriptionInfo(long ExpireDate, long RemainingTime, long SubscriptionPeriod, long FreeTrialPeriod);
