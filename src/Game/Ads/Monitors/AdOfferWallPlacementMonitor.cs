/*
 * Fills in what the base class leaves open: the event to send, and a condition of its own that is
 * always met, so the base's tests and the custom check alone decide.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;

namespace Quillo.Game.Ads.Monitors;

/// <summary>Watches a button that leads to an offer wall.</summary>
public sealed class AdOfferWallPlacementMonitor : AdPlacementMonitor
{
    protected override CommonMonetizationAdEventType ShouldDisplay =>
        CommonMonetizationAdEventType.COMMON_MONETIZATION_EVENT_OFFERWALL_AD_SHOULD_DISPLAY;

    public static void Bind(SceneObject button, string placementId, Func<bool>? customCheck = null) =>
        Bind<AdOfferWallPlacementMonitor>(button, placementId, customCheck);

    protected override bool IsAllowed() => true;
}
