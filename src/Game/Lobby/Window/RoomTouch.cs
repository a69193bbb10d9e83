using System.Numerics;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Game.Lobby.Window;

/// <summary>Hears taps on the room itself, behind all buttons.</summary>
public sealed class RoomTouch : Behaviour, IPointerPressHandler, IPointerClickHandler
{
    private const float StillTap = 20;

    private Vector2 _pressed;

    /// <summary>Tells where the screen was tapped; a pointer that moved away was no tap.</summary>
    public event Action<Vector2>? Tapped;

    public void OnPointerDown() => _pressed = Stage.Pointer.Place;

    public void OnPointerUp()
    {
    }

    public void OnPointerClick()
    {
        if (Vector2.Distance(Stage.Pointer.Place, _pressed) < StillTap)
            Tapped?.Invoke(_pressed);
    }
}
