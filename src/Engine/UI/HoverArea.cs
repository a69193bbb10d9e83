/*
 * Turns the pointer's enter and exit calls into one hover state, which disabling also ends;
 * Changed is raised only when that state flips, after IsHovered already holds the new value.
 */
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>Knows whether the pointer is over its object.</summary>
public sealed class HoverArea : Behaviour, IPointerHoverHandler
{
    public event Action<bool>? Changed;

    public bool IsHovered { get; private set; }

    public void OnPointerEnter() => Set(true);

    public void OnPointerExit() => Set(false);

    protected override void OnDisabled() => Set(false);

    private void Set(bool hovered)
    {
        if (IsHovered == hovered)
            return;
        IsHovered = hovered;
        Changed?.Invoke(hovered);
    }
}
