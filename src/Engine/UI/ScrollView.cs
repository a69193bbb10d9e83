using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>
/// Shows a part of a larger content, which the player drags, throws or turns with the wheel. The object around the
/// content is the window through which it is seen.
/// </summary>
public sealed class ScrollView : Behaviour, IDragHandler, IScrollHandler, IUpdate
{
    /// <summary>The part of its speed that a thrown content keeps after a second.</summary>
    private const float KeptSpeed = 0.135f;
    private const float SpringSeconds = 0.12f;
    private const float WheelStep = 90;
    private const float WheelSeconds = 0.15f;

    private Vector2 _grabbedAt;
    private Vector2 _grabbedPosition;
    private Vector2 _lastPosition;
    private Vector2 _speed;
    private Vector2 _goal;
    private Tween? _motion;

    /// <summary>Tells in every frame in which the content moved.</summary>
    public event Action? Scrolled;

    public event Action? DragBegan;

    public event Action? DragEnded;

    [Authored]
    public SceneObject Content { get; set; } = null!;

    [Authored]
    public bool Horizontal { get; set; }

    [Authored]
    public bool Vertical { get; set; } = true;

    [Authored]
    public ScrollMovement Movement { get; set; }

    /// <summary>Whether the content runs on after it was thrown.</summary>
    [Authored]
    public bool Inertia { get; set; } = true;

    public bool IsDragged { get; private set; }

    /// <summary>How far the content is scrolled from its start, rightwards and downwards.</summary>
    public Vector2 Position
    {
        get
        {
            var view = Viewport;
            var content = Content.Transform;
            var corner = content.LocalPosition + (content.Corner * content.Scale) - view.Corner;
            return new Vector2(-corner.X, corner.Y + ContentSize.Y - view.Size.Y);
        }
        set
        {
            var step = value - Position;
            if (step != Vector2.Zero)
                Content.Transform.LocalPosition += new Vector2(-step.X, step.Y);
        }
    }

    /// <summary>The furthest position.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, ContentSize - Viewport.Size);

    /// <summary>From 0 at the left to 1 at the right, and from 0 at the bottom to 1 at the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var range = Range;
            var position = Position;
            return new Vector2(
                range.X > 0 ? position.X / range.X : 0,
                range.Y > 0 ? 1 - (position.Y / range.Y) : 1);
        }
        set => Position = Range * new Vector2(value.X, 1 - value.Y);
    }

    private Transform Viewport => Content.Parent!.Transform;

    private Vector2 ContentSize => Content.Transform.Size * Content.Transform.Scale;

    /// <summary>Ends all motion where it is.</summary>
    public void Stop()
    {
        _speed = Vector2.Zero;
        _motion?.Stop();
        _motion = null;
    }

    /// <summary>Goes to a position, at once or gliding.</summary>
    public void ScrollTo(Vector2 position, float seconds = 0)
    {
        Stop();
        _goal = Vector2.Clamp(position, Vector2.Zero, Range);
        if (seconds <= 0)
        {
            Position = _goal;
            return;
        }

        var from = Position;
        var goal = _goal;
        _motion = Stage.Tweens.Number(0, 1, seconds, way => Position = Vector2.Lerp(from, goal, way), owner: Object);
    }

    /// <summary>Brings something in the content as near to the middle as the ends allow.</summary>
    public void ScrollTo(SceneObject cell, float seconds = 0)
    {
        Stage.Layout.Run();
        var middle = cell.Transform.Middle;
        var seen = Viewport.ToLocal(middle) - Viewport.Corner - (Viewport.Size / 2);
        ScrollTo(Position + new Vector2(Horizontal ? seen.X : 0, Vertical ? -seen.Y : 0), seconds);
    }

    /// <summary>Leaves everything where it is, unless something in the content is out of sight.</summary>
    public void Reveal(SceneObject cell)
    {
        Stage.Layout.Run();
        if (!Viewport.Contains(cell.Transform.Middle))
            ScrollTo(cell);
    }

    /// <summary>Brings something in the content into sight, and keeps it there: neither a throw nor a finger carries it on.</summary>
    public void Hold(SceneObject cell)
    {
        OnDragEnd(Stage.Pointer.Place);
        Stop();
        Reveal(cell);
    }

    /// <summary>Leaves everything where it is, unless a part of the content is out of sight.</summary>
    /// <param name="top">How far below the top of the content the part begins.</param>
    /// <param name="height">How high it is.</param>
    public void Reveal(float top, float height)
    {
        var seen = Position.Y;
        var wanted = Math.Min(Math.Max(seen, top + height - Viewport.Size.Y), top);
        if (wanted != seen)
            ScrollTo(Position with { Y = wanted });
    }

    public void OnDragBegin(Vector2 place)
    {
        Stop();
        IsDragged = true;

        // Where the finger is by now: the way that made a drag of the press does not count, or the content would jump.
        _grabbedAt = ToView(Stage.Pointer.Place);
        _grabbedPosition = Position;
        DragBegan?.Invoke();
    }

    public void OnDrag(Vector2 place)
    {
        if (!IsDragged)
            return;
        var way = ToView(place) - _grabbedAt;
        var wanted = _grabbedPosition + new Vector2(Horizontal ? -way.X : 0, Vertical ? way.Y : 0);
        var before = Position;
        Position = Restrain(wanted);
        _speed = Vector2.Lerp(_speed, (Position - before) / Stage.Time.RealDelta, 0.3f);
    }

    public void OnDragEnd(Vector2 place)
    {
        if (!IsDragged)
            return;
        IsDragged = false;
        if (!Inertia)
            _speed = Vector2.Zero;
        DragEnded?.Invoke();
    }

    public void OnScroll(float notches)
    {
        var from = _motion is { IsDone: false } ? _goal : Position;
        var step = -notches * WheelStep;
        ScrollTo(from + (Vertical ? new Vector2(0, step) : new Vector2(step, 0)), WheelSeconds);
    }

    public void Update()
    {
        if (Stage.Pointer.WasPressed && !IsDragged && Viewport.Contains(Stage.UiCamera.ToWorld(Stage.Pointer.Place)))
            Stop();
        if (!IsDragged && _motion is null or { IsDone: true })
            Drift();
        if (Position == _lastPosition)
            return;
        _lastPosition = Position;
        Scrolled?.Invoke();
    }

    protected override void OnEnabled() => _lastPosition = Position;

    protected override void OnDisabled()
    {
        Stop();
        IsDragged = false;
    }

    /// <summary>Runs on after a throw, and comes back when it is beyond an end.</summary>
    private void Drift()
    {
        var position = Position;
        var nearest = Vector2.Clamp(position, Vector2.Zero, Range);
        if (_speed == Vector2.Zero && position == nearest)
            return;
        for (var axis = 0; axis < 2; axis++)
            position[axis] = Drift(position[axis], nearest[axis], axis);
        Position = position;
    }

    private float Drift(float position, float nearest, int axis)
    {
        var seconds = Stage.Time.RealDelta;
        if (position == nearest)
        {
            var moved = position + (_speed[axis] * seconds);
            _speed[axis] = MathF.Abs(_speed[axis]) < 5 ? 0 : _speed[axis] * MathF.Pow(KeptSpeed, seconds);
            return Movement == ScrollMovement.Clamped ? Math.Clamp(moved, 0, Range[axis]) : moved;
        }

        var speed = _speed[axis];
        var back = Movement == ScrollMovement.Clamped ? nearest : Easing.Follow(position, nearest, ref speed, SpringSeconds, seconds);
        var isThere = MathF.Abs(back - nearest) < 0.2f;
        _speed[axis] = isThere ? 0 : speed;
        return isThere ? nearest : back;
    }

    /// <summary>Beyond an end, the content follows the finger less and less.</summary>
    private Vector2 Restrain(Vector2 position)
    {
        var nearest = Vector2.Clamp(position, Vector2.Zero, Range);
        if (Movement == ScrollMovement.Clamped)
            return nearest;
        var beyond = position - nearest;
        var room = Viewport.Size;
        return nearest + (beyond / (Vector2.One + (Vector2.Abs(beyond) * 2 / Vector2.Max(room, Vector2.One))));
    }

    private Vector2 ToView(Vector2 place) => Viewport.ToLocal(Stage.UiCamera.ToWorld(place));
}
