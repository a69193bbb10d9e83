/*
 * Turns a press or drag into a value from 0 to 1: both hand the pointer's place to Follow, which
 * passes the result to JumpTo.
 */
using System.Numerics;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>A bar whose value the player sets with a knob.</summary>
public sealed class Slider : ProgressBar, IPointerPressHandler, IDragHandler
{
    [Authored]
    public bool Interactable { get; set; } = true;

    public void OnPointerDown() => Follow(Stage.Pointer.Place);

    public void OnPointerUp()
    {
    }

    public void OnDragBegin(Vector2 place)
    {
    }

    public void OnDrag(Vector2 place) => Follow(place);

    public void OnDragEnd(Vector2 place)
    {
    }

    private void Follow(Vector2 place)
    {
        if (!Interactable)
            return;
        // With a width of 200 and a MarkEdge of 10, a press 55 from the corner gives 45 / 180 =
        // 0.25.
        var along = Transform.ToLocal(Stage.UiCamera.ToWorld(place)).X - Transform.Corner.X - MarkEdge;
        JumpTo(Math.Clamp(along / (Transform.Size.X - (2 * MarkEdge)), 0, 1));
    }
}
