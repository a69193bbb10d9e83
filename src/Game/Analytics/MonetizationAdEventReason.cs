/*
 * Gives an ad report its reason, sent to the server as a number.
 */
namespace Quillo.Game.Analytics;

public enum MonetizationAdEventReason
{
    MONETIZATION_EVENT_REASON_AD_NONE = 0,
}
