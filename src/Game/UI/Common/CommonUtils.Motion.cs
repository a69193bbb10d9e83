using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Common;

/// <summary>The motion that all windows share.</summary>
public static partial class CommonUtils
{
    private const float Large = 1.1f;
    private const float StepSeconds = 0.08f;
    private const int StepsPerSecond = 30;

    /// <summary>Pops a part of a window in.</summary>
    public static void TweenOpen(Transform transform)
    {
        Rest(transform);
        transform.Scale = Vector2.Zero;
        Stage.Current.Tweens.Sequence()
            .Append(transform.ScaleTo(Large, 2 * StepSeconds))
            .Append(transform.ScaleTo(1, StepSeconds));
    }

    /// <summary>Pops a part of a window once more while the window fades, and then calls back to close it.</summary>
    public static void TweenClose(Transform transform, Action callback)
    {
        Rest(transform);
        var window = transform.Object.GetAbove<UIWindow>()?.Object ?? transform.Object;
        window.FadeTo(0, StepSeconds, Ease.InQuad).After(StepSeconds);
        Stage.Current.Tweens.Sequence()
            .Append(transform.ScaleTo(Large, StepSeconds))
            .Append(transform.ScaleTo(1, StepSeconds))
            .Then(() =>
            {
                // Whoever only hides the window finds it whole again.
                window.Alpha = 1;
                callback();
            });
    }

    /// <summary>Thanks for buying a boost with a little jump of its picture.</summary>
    public static void TweenBuyBoost(Transform transform) => Stage.Current.Tweens.Sequence()
        .Append(transform.ScaleTo(1.2f, 0.1f))
        .Append(transform.ScaleTo(1, 0.05f));

    /// <summary>For a routine: waits and then acts.</summary>
    public static IEnumerator<Wait?> DelayWork(float delay, Action? action)
    {
        if (action is null)
            yield break;
        yield return Wait.Seconds(delay);
        action();
    }

    /// <summary>For a routine: plays a state, waits for its end, and goes on to the end state and the action.</summary>
    public static IEnumerator<Wait?> PlayAnimation(Animator? animator, string stateName, string? endStateName = null, Action? action = null)
    {
        if (animator is null)
            yield break;
        animator.Play(stateName);
        if (string.IsNullOrEmpty(endStateName) && action is null)
            yield break;
        yield return Wait.Seconds(animator.LengthOf(stateName));
        if (!string.IsNullOrEmpty(endStateName))
            animator.Play(endStateName);
        action?.Invoke();
    }

    /// <summary>For a routine: moves a bar in 30 steps a second, and calls back when it shows the end.</summary>
    public static IEnumerator<Wait?> DoProgressJump(ProgressBar bar, float from, float to, float time, Action? callback = null) =>
        Step(from, to, time, bar.JumpTo, atEnd: callback);

    /// <summary>For a routine: counts a label in 30 steps a second, and acts a step after the end has shown.</summary>
    public static IEnumerator<Wait?> DoNumberJump(Label label, int from, int to, float time, string suffix = "", Action? action = null) =>
        Step(from, to, time, value => label.Text = Utils.FormatNumber((int)value) + suffix, afterEnd: action);

    /// <summary>For a routine: shows the numbers between two ones, 30 a second.</summary>
    internal static IEnumerator<Wait?> Step(
        float from, float to, float time, Action<float> show, Action? atEnd = null, Action? afterEnd = null)
    {
        var count = (int)(time * StepsPerSecond);
        for (var i = 0; i < count; i++)
        {
            show(from + ((to - from) / count * i));
            yield return Wait.Seconds(time / count);
        }

        show(to);
        atEnd?.Invoke();
        if (count > 0)
            yield return Wait.Seconds(time / count);
        afterEnd?.Invoke();
    }

    /// <summary>Ends whatever moves the object now.</summary>
    private static void Rest(Transform transform)
    {
        transform.Object.StopTweens();
        transform.Scale = Vector2.One;
        transform.Squeeze = 1;
    }
}
