using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sdk.Core;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.DevTools.Restless;

/// <summary>
/// Watches whether a tap on a button changes anything that the player can see. What moves by itself is no answer, nor is the
/// button's own spring. A tap counts only when nothing has stirred shortly before it: else that would hide its answer.
/// </summary>
internal sealed class AnswerWatch(Stage stage, ShiningButtons buttons) : IBrowser
{
    /// <summary>Whoever waits longer taps once more.</summary>
    private const double Patience = 1.5;

    /// <summary>What moves again and again, never resting longer than this, moves by itself, as clocks do.</summary>
    private const double OwnMotion = 1.1;

    /// <summary>By then, what a tap or a new window has set in motion stands still.</summary>
    private const double SecondsUntilCalm = 1.9;

    /// <summary>When each part has last changed its look or only its place, and when before that.</summary>
    private readonly Dictionary<(SceneObject Part, bool IsOnlyMoved), (double Last, double Before)> _moved = [];
    private Dictionary<SceneObject, (int Look, int Place)> _seen = [];
    private Dictionary<SceneObject, (int Look, int Place)> _next = [];
    private PressControl? _tapped;
    private double _tappedAt = double.NegativeInfinity;

    /// <summary>What the last tap has hit, whether its answer is watched or not.</summary>
    private (SceneObject? Button, double Time) _touched;

    /// <summary>When a window has come or gone, for whatever reason.</summary>
    private double _stirredAt;
    private string _name = "";

    /// <summary>A page answers too. While somebody looks on, none opens.</summary>
    public void Open(Uri address) => Forget();

    /// <summary>The player taps, and nothing has answered yet.</summary>
    public void Tap(Vector2 place)
    {
        _touched = (buttons.At(place)?.Object, stage.Time.RealNow);
        var isCalm = stage.Time.RealNow - Math.Max(_tappedAt, _stirredAt) > SecondsUntilCalm;
        if (_tapped is not null)
            return;
        _tappedAt = stage.Time.RealNow;
        if (!isCalm || buttons.MeantAt(place) is not { } button || IsChosen(button))
            return;
        _tapped = button;
        _name = $"{button.Object.GetAbove<UIWindow>()?.WindowName}: {button.Object.Parent?.Name}/{button.Name}";
    }

    /// <summary>The pointer has dragged something instead, or the game shows what answers nothing.</summary>
    public void Forget() => _tapped = null;

    /// <summary>What is wrong, if anything.</summary>
    public string? Look()
    {
        var now = stage.Time.RealNow;
        var windows = Manager<UIManager>.Instance.Root.Root;
        _next.Clear();
        foreach (var root in stage.Scene.Roots)
            Note(root, _next);
        foreach (var (part, look) in _next)
        {
            if (!_seen.TryGetValue(part, out var before) || before == look)
                continue;
            if (part == windows)
                _stirredAt = now;
            var isOnlyMoved = before.Look == look.Look;
            if (_tapped is not null && IsAnswer(part, isOnlyMoved))
                Take(part);
            else if (!IsMovedByTap(part, now))
                _moved[(part, isOnlyMoved)] = (now, _moved.GetValueOrDefault((part, isOnlyMoved), (double.NegativeInfinity, 0)).Last);
        }

        (_seen, _next) = (_next, _seen);
        if (_moved.Count > _seen.Count)
            Prune(now);
        if (_tapped is null || now - _tappedAt < Patience)
            return null;
        _tapped = null;
        return $"Nothing answers a tap on '{_name}'.";
    }

    /// <summary>What is chosen or done already stays so.</summary>
    private static bool IsChosen(PressControl control) =>
        control is Toggle { IsOn: true, Group: { AllowsNone: false } }
        || IsMarked(control.Object)
        || control.Object.FindDeep(IsMarked) is not null;

    private static bool IsMarked(SceneObject part) =>
        part is { ActiveInTree: true, Name: "checked" or "SelectedState" or "Finished" or "Tick" or "Done" or "On" }
        || (part.Graphic is Image { Sprite: { } sprite } && sprite.Name.EndsWith("-on", StringComparison.Ordinal));

    private void Take(SceneObject answer)
    {
        _tapped = null;
        stage.Log.Info($"restless: '{answer.PathInTree()}' answers '{_name}'");
    }

    private bool IsAnswer(SceneObject part, bool isOnlyMoved)
    {
        if (_moved.TryGetValue((part, isOnlyMoved), out var moved) && moved.Last > _tappedAt - OwnMotion && moved.Last - moved.Before < OwnMotion)
            return false;
        if (isOnlyMoved && IsWithin(part, _tapped!.Object))
            return false;

        // Counters lie above all, and belong to what is below them.
        return _tapped!.Object.GetAbove<UIWindow>() is not { WindowLayer: not UIWindowLayer.ForeGround, Object: var window }
            || IsWithin(window, part)
            || OrderOf(part) >= OrderOf(window);
    }

    /// <summary>A button's spring, and a tick that comes and goes on it, answer an earlier tap.</summary>
    private bool IsMovedByTap(SceneObject part, double now) =>
        _touched.Button is { } button && now - _touched.Time < Patience && IsWithin(part, button);

    private static int OrderOf(SceneObject part) => part.GetAbove<Canvas>()?.Order ?? 0;

    private void Prune(double now)
    {
        foreach (var (part, _) in _moved.Where(moved => now - moved.Value.Last > Patience + OwnMotion).ToList())
            _moved.Remove(part);
    }

    private static bool IsWithin(SceneObject? part, SceneObject whole)
    {
        while (part is not null && part != whole)
            part = part.Parent;
        return part is not null;
    }

    /// <summary>Notes how a part looks, and all below it; false when there is nothing to see.</summary>
    private static bool Note(SceneObject part, Dictionary<SceneObject, (int Look, int Place)> into)
    {
        if (!part.ActiveInTree || part.Alpha == 0)
            return false;
        var transform = part.Transform;
        var look = default(HashCode);
        look.Add(part.Alpha);
        look.Add(transform.Size);
        look.Add(transform.LocalPosition);
        look.Add(transform.Scale);
        look.Add(transform.Rotation);
        look.Add(part.Get<Animator>()?.Plays);
        if (part.Graphic is { } graphic)
            look.Add(graphic.Color);
        if (part.Graphic is Image image)
            look.Add((image.Sprite, image.Grey, image.Fill));
        else if (part.Graphic is Label label)
            look.Add(label.Text);
        var isSeen = part.Graphic is { IsBlank: false };
        foreach (var child in part.Children)
        {
            if (!Note(child, into))
                continue;
            look.Add(child);
            isSeen = true;
        }

        if (isSeen)
            into[part] = (look.ToHashCode(), transform.World.GetHashCode());
        return isSeen;
    }
}
