using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;

namespace Quillo.Engine.UI.Looks;

/// <summary>
/// A window pops up when it is shown. When it is closed, it can pop away before it is destroyed; until then it catches
/// no touches.
/// </summary>
public sealed class WindowMotion : Behaviour
{
    private const float Small = 0.8f;
    private const float Large = 1.05f;
    private const float EnterSeconds = 0.24f;
    private const float LeaveSeconds = 0.14f;
    private const float LongestDelay = 0.5f;

    private Routine? _arrival;

    /// <summary>The dark ground, which only fades while all else grows.</summary>
    [Authored]
    public SceneObject? Veil { get; set; }

    public bool IsLeaving { get; private set; }

    public void Enter()
    {
        Object.StopTweens();
        Object.Alpha = 0;
        _arrival?.Stop();
        if (Stage.Assets.ReadsAhead)
            _arrival = StartRoutine(AppearWithPictures());
        else
            Appear();
    }

    /// <summary>To wait for pictures while the window grows would make it stumble. Nobody can mean what they don't see yet.</summary>
    private IEnumerator<Wait?> AppearWithPictures()
    {
        Stage.Pointer.Locks.Hold(this);

        // What opened the window fills it in this frame.
        yield return Wait.Frame;
        var last = Stage.Time.Now + LongestDelay;
        while (Stage.Assets.IsReadingAhead && Stage.Time.Now < last)
            yield return Wait.Frame;
        Stage.Pointer.Locks.Release(this);
        Appear();
    }

    private void Appear()
    {
        Object.FadeTo(1, EnterSeconds * 0.5f);
        foreach (var part in Parts())
        {
            part.Transform.Squeeze = Small;
            Stage.Tweens.Sequence()
                .Append(part.Transform.SqueezeTo(Large, EnterSeconds * 0.6f))
                .Append(part.Transform.SqueezeTo(1, EnterSeconds * 0.4f, Ease.InOutSine));
        }
    }

    /// <summary>Makes the window clear at once, also when it is still on its way in.</summary>
    public void Hide()
    {
        StopArriving();
        Object.Alpha = 0;
    }

    /// <summary>Pops the window away and destroys it.</summary>
    public void Leave()
    {
        if (IsLeaving)
            return;
        IsLeaving = true;
        IgnoreTouches();
        StopArriving();
        foreach (var part in Parts())
            part.Transform.SqueezeTo(Small, LeaveSeconds, Ease.InQuad);
        Object.FadeTo(0, LeaveSeconds, Ease.InQuad).Then(Object.Destroy);
    }

    protected override void OnEnabled() => Enter();

    private void StopArriving()
    {
        _arrival?.Stop();
        Stage.Pointer.Locks.Release(this);
        Object.StopTweens();
    }

    private IEnumerable<SceneObject> Parts() => Object.Children.Where(part => part != Veil);

    private void IgnoreTouches()
    {
        var graphics = new List<Graphic>();
        Object.CollectInTree(graphics);
        foreach (var graphic in graphics)
            graphic.Touch = false;
    }
}
