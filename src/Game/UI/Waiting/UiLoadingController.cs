using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Game.App.Events;
using Quillo.Game.App.Scenes;

namespace Quillo.Game.UI.Waiting;

/// <summary>
/// The animation of the loading screen. It hurries when the screen says so, and after the first start it leaves out the
/// scenery behind it.
/// </summary>
public sealed class UiLoadingController : Behaviour
{
    protected override void OnFirstFrame() =>
        Manager<EventDispatcher>.Instance.AddEventListener(SpeedUpLoadingAnimation.EventType, OnSpeedUp);

    protected override void OnEnabled()
    {
        if (SceneFsm.Instance.ClientInited)
            Object.Find("bgNode")?.DestroyChildren();
    }

    protected override void OnDestroyed() =>
        Manager<EventDispatcher>.Instance.RemoveEventListener(SpeedUpLoadingAnimation.EventType, OnSpeedUp);

    private void OnSpeedUp(BaseEvent raised)
    {
        if (Object.Get<Animator>() is { } animator)
            animator.Speed = ((SpeedUpLoadingAnimation)raised).SkeletonTimeScale;
    }
}
