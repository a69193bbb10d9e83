using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>Tells of presses beside its object's rectangle, by which tips and menus close.</summary>
public sealed class OutsidePress : Behaviour, IUpdate
{
    public event Action? PressedOutside;

    public void Update()
    {
        var pointer = Stage.Pointer;
        if (pointer.WasPressed && !pointer.Locks.AreHeld && !Transform.Contains(Stage.UiCamera.ToWorld(pointer.Place)))
            PressedOutside?.Invoke();
    }
}
