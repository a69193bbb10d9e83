using Quillo.Game.Events;

namespace Quillo.Game.UI.Waiting;

/// <summary>The loading screen is nearly done, and its animation hurries.</summary>
public sealed class SpeedUpLoadingAnimation(float skeletonTimeScale) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "SPEED_UP_LOADING_ANIMATION";

    public float SkeletonTimeScale { get; } = skeletonTimeScale;
}
