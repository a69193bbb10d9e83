namespace Quillo.Game.Analytics;

/// <summary>A reward for watching an ad.</summary>
public sealed record MonetizationAdEvent(
    MonetizationAdEventType Type,
    MonetizationAdEventPlacement Placement,
    MonetizationAdEventReason Reason,
    Item RewardItemType,
    long RewardAmount,
    string Data1 = "");
