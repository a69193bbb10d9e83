using Quillo.Engine.Objects;
using Quillo.Game.Analytics;

namespace Quillo.Game.Ads.Monitors;

/// <summary>Watches a button that offers a video.</summary>
public sealed class AdRewardedVideoPlacementMonitor : AdPlacementMonitor
{
    protected override CommonMonetizationAdEventType ShouldDisplay =>
        CommonMonetizationAdEventType.COMMON_MONETIZATION_EVENT_REWARD_VIDEO_SHOULD_DISPLAY;

    /// <param name="button">The object of the button.</param>
    /// <param name="placementId">The name of a <see cref="RewardedVideoPositionEnum"/>.</param>
    /// <param name="customCheck">Whether the button offers a video now; left out when it always does.</param>
    public static void Bind(SceneObject button, string placementId, Func<bool>? customCheck = null) =>
        Bind<AdRewardedVideoPlacementMonitor>(button, placementId, customCheck);

    protected override bool IsAllowed()
    {
        var place = Stage.UiCamera.ToScreen(Object.Transform.Position);
        return place is { X: > 0, Y: > 0 } && place.X < Stage.Screen.Size.X && place.Y < Stage.Screen.Size.Y
            && Manager<AdLogicManager>.Instance.ShouldShowRV(PlacementId, withBI: false);
    }
}
