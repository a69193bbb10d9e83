using System.Numerics;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>An icon that the player drags onto a target. When it is let go, it is back in its place.</summary>
public sealed class DragItem : Behaviour, IDragHandler, IPointerClickHandler
{
    private Vector2 _home;

    /// <summary>Tells when the icon comes over its target and when it leaves it.</summary>
    public event Action<bool>? OverTargetChanged;

    /// <summary>Tells where the icon was let go: on its target or beside it.</summary>
    public event Action<bool>? Dropped;

    /// <summary>The player has tapped the icon instead of dragging it.</summary>
    public event Action? Tapped;

    [Authored]
    public SceneObject? Target { get; set; }

    public bool IsDragged { get; private set; }

    public bool IsOverTarget { get; private set; }

    public void OnPointerClick() => Tapped?.Invoke();

    public void OnDragBegin(Vector2 place)
    {
        _home = Transform.AnchoredPosition;
        IsDragged = true;
    }

    public void OnDrag(Vector2 place)
    {
        if (!IsDragged)
            return;
        Transform.Position = Stage.UiCamera.ToWorld(place);
        SetOverTarget(IsOnTarget());
    }

    public void OnDragEnd(Vector2 place)
    {
        if (!IsDragged)
            return;
        IsDragged = false;
        var hit = IsOnTarget();
        Transform.AnchoredPosition = _home;
        if (Target.IsAlive())
            Dropped?.Invoke(hit);
        IsOverTarget = false;
    }

    protected override void OnDisabled()
    {
        if (IsDragged)
            Transform.AnchoredPosition = _home;
        IsDragged = false;
        IsOverTarget = false;
    }

    private bool IsOnTarget() => Target.IsAlive() && Target.Transform.Contains(Transform.Position);

    private void SetOverTarget(bool over)
    {
        if (IsOverTarget == over)
            return;
        IsOverTarget = over;
        OverTargetChanged?.Invoke(over);
    }
}
