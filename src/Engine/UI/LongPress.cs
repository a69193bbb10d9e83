using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>Calls in every frame while its object is held down, until the release or until the pointer leaves it.</summary>
public sealed class LongPress : Behaviour, IPointerPressHandler, IPointerHoverHandler, IUpdate
{
    private float _heldFor;

    public event Action? Held;

    /// <summary>Seconds until the first call.</summary>
    [Authored]
    public float Delay { get; set; }

    public bool IsPressed { get; private set; }

    public void OnPointerDown()
    {
        IsPressed = true;
        _heldFor = 0;
    }

    public void OnPointerUp() => IsPressed = false;

    public void OnPointerEnter()
    {
    }

    public void OnPointerExit() => IsPressed = false;

    public void Update()
    {
        if (!IsPressed)
            return;
        if (_heldFor >= Delay)
            Held?.Invoke();
        _heldFor += Stage.Time.RealDelta;
    }

    protected override void OnDisabled() => IsPressed = false;
}
