namespace Quillo.Game.Analytics;

/// <summary>What an ad has brought the player.</summary>
public enum MonetizationAdEventType
{
    MONETIZATION_EVENT_REWARD_VIDEO_DID_REWARD = 2,
}
