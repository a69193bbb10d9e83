using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Events;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Waiting;

namespace Quillo.Game.Start.Loading;

/// <summary>
/// The animation of the loading screen. The game's mark is there at once; the kitchen appears when its pictures are unpacked.
/// It hurries when the screen says so, and after the first start it needs no mark any more.
/// </summary>
public sealed class UiLoadingController : Behaviour
{
    private const float FadeSeconds = 0.2f;

    private static readonly string[] Atlases = ["LoadingAtlas", "GuideAtlas", "UICommon"];
    private static readonly string[] Scenery = ["Kitchen", "Slider"];

    protected override void OnFirstFrame() => Object.Hear<SpeedUpLoadingAnimation>(OnSpeedUp);

    protected override void OnEnabled()
    {
        if (SceneFsm.Instance.ClientInited)
            Object.Find("bgNode")?.DestroyChildren();
        if (Object.Get<Animator>() is { } animator)
            animator.Speed = 1;
        StartRoutine(ShowKitchen());
    }

    protected override void OnDisabled()
    {
        foreach (var part in Scenery)
            Object.Find(part)?.SetActive(false);
    }

    private IEnumerator<Wait?> ShowKitchen()
    {
        // The first picture needs nothing but the mark, and comes first.
        if (Object.Find("bgNode") is { Children.Count: > 0 })
            yield return Wait.EndOfFrame;
        if (Stage.Assets.ReadsAhead)
            yield return Wait.For(Task.WhenAll(Atlases.Select(atlas => Stage.Assets.FindAtlas(atlas)?.Preload() ?? Task.CompletedTask)));

        Object.Find("bgNode")?.FadeTo(0, FadeSeconds);
        foreach (var part in Scenery.Select(name => Object.Find(name)).OfType<SceneObject>())
        {
            part.SetActive(true);
            part.Alpha = 0;
            part.FadeTo(1, FadeSeconds);
        }
    }

    private void OnSpeedUp(SpeedUpLoadingAnimation raised)
    {
        if (Object.Get<Animator>() is { } animator)
            animator.Speed = raised.SkeletonTimeScale;
    }
}
