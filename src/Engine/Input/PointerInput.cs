using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Input;

/// <summary>
/// The mouse or finger. Hosts and scripts report where it is and whether it is down; objects hear of it through
/// the handler interfaces, the frontmost picture first and then those above it in the tree.
/// </summary>
public sealed class PointerInput
{
    /// <summary>How far a press must move to become a drag, in parts of the screen's height.</summary>
    private const float DragThreshold = 1 / 75f;

    /// <summary>The second half of a double tap comes no later.</summary>
    private const double DoubleTapSeconds = 0.25;

    /// <summary>It is no further away, in parts of the screen's height.</summary>
    private const float DoubleTapReach = 1 / 15f;

    private readonly Stage _stage;
    private readonly Queue<(Vector2 Place, bool Down)> _reports = new();
    private Vector2 _pressPlace = new(float.NegativeInfinity);
    private (double Time, Vector2 Place, SceneObject? On) _lastClick = (double.NegativeInfinity, default, null);
    private SceneObject? _pressed;
    private SceneObject? _dragged;
    private SceneObject? _hovered;
    private float _wheelReport;

    internal PointerInput(Stage stage) => _stage = stage;

    /// <summary>Pixels from the lower left corner of the window.</summary>
    public Vector2 Place { get; private set; }

    public bool IsDown { get; private set; }

    /// <summary>What the finger went down on, until it lets go.</summary>
    public SceneObject? Pressed => _pressed.IsAlive() ? _pressed : null;

    /// <summary>Went down in this frame, whatever lies under it.</summary>
    public bool WasPressed { get; private set; }

    public bool WasReleased { get; private set; }

    /// <summary>Turned since the last frame, in notches.</summary>
    public float Wheel { get; private set; }

    /// <summary>Whether a click here would do something.</summary>
    public bool IsOverClickable => Owner<IPointerClickHandler>(_hovered) is not null;

    /// <summary>During a click that may be the second half of a double tap: the time of the first half, as the clock's RealNow. Else null.</summary>
    public double? FirstHalf { get; private set; }

    /// <summary>How the presses follow each other.</summary>
    public TapRhythm Rhythm { get; } = new();

    /// <summary>Who holds the touch of the whole UI off at the moment; it comes back when they are gone.</summary>
    public TouchLocks Locks { get; } = new();

    /// <summary>Tells where the pointer is. A press and a release are never lost, however short.</summary>
    public void Report(Vector2 place, bool down) => _reports.Enqueue((place, down));

    public void ReportWheel(float notches) => _wheelReport += notches;

    internal void Update()
    {
        WasPressed = false;
        WasReleased = false;
        Wheel = _wheelReport;
        _wheelReport = 0;
        while (_reports.TryDequeue(out var report))
        {
            Place = report.Place;
            if (report.Down == IsDown)
                continue;
            IsDown = report.Down;
            WasPressed = IsDown;
            WasReleased = !IsDown;
            break;
        }

        Dispatch();
    }

    private void Dispatch()
    {
        var isLocked = Locks.AreHeld;
        if (isLocked)
            LetGo();
        var target = isLocked ? null : _stage.Drawing.Hit(Place)?.Object;
        Hover(target);
        if (Wheel != 0)
            Tell<IScrollHandler>(target, handler => handler.OnScroll(Wheel));
        if (WasPressed)
            Press(target);
        else if (IsDown)
            Drag();
        if (WasReleased)
            Release(target);
    }

    private void Hover(SceneObject? target)
    {
        if (target == _hovered)
            return;
        Tell<IPointerHoverHandler>(_hovered, static handler => handler.OnPointerExit());
        _hovered = target;
        Tell<IPointerHoverHandler>(_hovered, static handler => handler.OnPointerEnter());
    }

    private void Press(SceneObject? target)
    {
        Rhythm.Press(_stage.Time.RealNow, Place, DoubleTapReach * _stage.Screen.Size.Y);
        _pressed = target;
        _pressPlace = Place;
        Tell<IPointerPressHandler>(target, static handler => handler.OnPointerDown());
    }

    private void Drag()
    {
        if (_dragged is null)
        {
            if (!_pressed.IsAlive() || Vector2.Distance(Place, _pressPlace) < DragThreshold * _stage.Screen.Size.Y)
                return;
            _dragged = Owner<IDragHandler>(_pressed);
            if (_dragged is null)
                return;
            LetGoBelow(_dragged);
            Tell<IDragHandler>(_dragged, handler => handler.OnDragBegin(_pressPlace));
        }

        Tell<IDragHandler>(_dragged, handler => handler.OnDrag(Place));
    }

    private void Release(SceneObject? target)
    {
        var pressed = _pressed.IsAlive() ? _pressed : null;
        var wasDragged = _dragged is not null;
        LetGo();

        // Whoever has scrolled to a price was not tapping there.
        if (wasDragged && !IsNear(_pressPlace))
            Rhythm.Forget();
        if (pressed is null || wasDragged)
            return;
        var clicked = Owner<IPointerClickHandler>(pressed);
        if (clicked is not null && (clicked == Owner<IPointerClickHandler>(target) || IsAtEdge(clicked)))
            Click(clicked);
    }

    /// <summary>A button gives way under the finger, and must not slip from it at its edge.</summary>
    private bool IsAtEdge(SceneObject pressed)
    {
        var squeeze = pressed.Transform.Squeeze;
        if (squeeze >= 1)
            return false;
        pressed.Transform.Squeeze = 1;
        var hit = _stage.Drawing.Hit(Place)?.Object;
        pressed.Transform.Squeeze = squeeze;
        return pressed == Owner<IPointerClickHandler>(hit);
    }

    private void Click(SceneObject clicked)
    {
        var now = _stage.Time.RealNow;
        var isSecond = now - _lastClick.Time < DoubleTapSeconds && IsNear(_lastClick.Place);

        // Whoever taps a button twice does not mean what lay under it when the first tap has put it away.
        if (isSecond && !(_lastClick.On.IsAlive() && _lastClick.On.ActiveInTree))
            return;
        FirstHalf = isSecond ? _lastClick.Time : null;
        _lastClick = (now, Place, clicked);
        Tell<IPointerClickHandler>(clicked, static handler => handler.OnPointerClick());
        FirstHalf = null;
    }

    private bool IsNear(Vector2 place) => Vector2.Distance(Place, place) < DoubleTapReach * _stage.Screen.Size.Y;

    private void LetGo()
    {
        var (pressed, dragged) = (_pressed, _dragged);
        _pressed = null;
        _dragged = null;
        Tell<IPointerPressHandler>(pressed, static handler => handler.OnPointerUp());
        Tell<IDragHandler>(dragged, handler => handler.OnDragEnd(Place));
    }

    /// <summary>A button in a list that begins to scroll is no longer pressed.</summary>
    private void LetGoBelow(SceneObject dragged)
    {
        var presser = Owner<IPointerPressHandler>(_pressed);
        for (var at = presser?.Parent; at is not null; at = at.Parent)
        {
            if (at != dragged)
                continue;
            Tell<IPointerPressHandler>(presser, static handler => handler.OnPointerUp());
            _pressed = null;
            return;
        }
    }

    private static SceneObject? Owner<T>(SceneObject? from)
        where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
        {
            for (var i = 0; i < at.Behaviours.Count; i++)
            {
                if (at.Behaviours[i] is T and Behaviour { IsRunning: true })
                    return at;
            }
        }

        return null;
    }

    private void Tell<T>(SceneObject? target, Action<T> call)
        where T : class
    {
        var owner = target.IsAlive() ? Owner<T>(target) : null;
        if (owner is null)
            return;
        foreach (var behaviour in owner.Behaviours.ToArray())
        {
            if (behaviour is T handler && behaviour.IsRunning)
                _stage.Guard(handler, call);
        }
    }
}
