namespace Quillo.Game.Analytics;

/// <summary>A reward for watching an ad. Without values it only says that there was one.</summary>
public sealed record MonetizationAdEvent(
    MonetizationAdEventType Type = default,
    MonetizationAdEventPlacement Placement = default,
    MonetizationAdEventReason Reason = default,
    Item RewardItemType = default,
    long RewardAmount = 0,
    string Data1 = "");
