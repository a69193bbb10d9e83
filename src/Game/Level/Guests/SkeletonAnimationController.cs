using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Guests;

/// <summary>Plays the actions of a guest's figure and walks it about.</summary>
public sealed class SkeletonAnimationController : Behaviour
{
    private const int Track = 1;
    private const int MouthTrack = 2;
    private const string TalkAction = "talk";

    private string _aniName = "";
    private Action? _currAction;
    private Tween? _theTweener;

    /// <summary>Looked up when first asked for, which may be before the figure has shown.</summary>
    private Figure? Figure
    {
        get
        {
            if (field is null && Object.Get<Figure>() is { } figure)
            {
                field = figure;
                figure.Ended += OnAnimationComplete;
            }

            return field;
        }
    }

    /// <summary>Plays an action.</summary>
    /// <param name="name">The action.</param>
    /// <param name="loop">Whether it goes on and on.</param>
    /// <param name="callback">Called at its end, or after the duration.</param>
    /// <param name="duration">Seconds; 0 for those of the action itself.</param>
    /// <returns>Whether the figure knows the action. When not, the callback comes all the same.</returns>
    public bool Play(string name, bool loop, Action? callback, float duration)
    {
        var isKnown = PlayAni(name, loop);
        _currAction = null;
        if (duration > 0)
            Object.After(duration, callback ?? Nothing);
        else if (isKnown)
            _currAction = callback;
        else
            callback?.Invoke();
        return isKnown;
    }

    /// <summary>Moves the lips for a moment, whatever the figure does.</summary>
    public void Talk() => Figure?.Play(MouthTrack, TalkAction, loops: false);

    public bool PlayAni(string name, bool loop)
    {
        Figure?.ClearTrack(MouthTrack);
        var isKnown = Figure is { } figure && figure.Knows(name) && figure.Play(Track, name, loop);
        _aniName = isKnown ? name : "";
        return isKnown;
    }

    /// <summary>Walks to a place beside the present one, behind all who stand.</summary>
    /// <param name="targetX">Where to, in the units of the figure's parent.</param>
    /// <param name="speed">Units in a second.</param>
    /// <param name="callback">Called on arrival.</param>
    public void WalkTo(float targetX, float speed, Action callback)
    {
        var sibling = Object.SiblingIndex;
        Object.SiblingIndex = 0;
        var here = Transform.LocalPosition;
        _theTweener?.Stop();
        _theTweener = Transform.MoveLocalTo(here with { X = targetX }, MathF.Abs(targetX - here.X) / speed, Ease.Linear).Then(() =>
        {
            _theTweener = null;
            Object.SiblingIndex = sibling;
            callback();
        });
    }

    /// <summary>Stands still in the middle of a walk.</summary>
    public void Stop() => _theTweener?.Pause();

    public void Resume() => _theTweener?.Play();

    /// <summary>Forgets what the last guest with this figure was about to do.</summary>
    public void Reset()
    {
        _theTweener?.Stop();
        _theTweener = null;
        _currAction = null;
        Object.StopTweens();
    }

    public bool SetSkin(string name) => Figure?.Wear(name) == true;

    public void SetNoramlSkin()
    {
        if (!SetSkin("Normal"))
            SetSkin("default");
    }

    private static void Nothing()
    {
    }

    private void OnAnimationComplete(string name)
    {
        if (name == TalkAction)
            Figure!.ClearTrack(MouthTrack);
        if (name != _aniName || _currAction is not { } action)
            return;
        _currAction = null;
        action();
    }
}
