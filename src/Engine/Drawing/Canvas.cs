using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>
/// Draws its part of the tree as one layer: a higher order lies on top of a lower one, wherever both stand in the
/// tree. Inside a canvas, later objects cover earlier ones.
/// </summary>
public sealed class Canvas : Behaviour
{
    private int _order;
    private Camera? _camera;

    [Authored]
    public int Order
    {
        get => _order;
        set
        {
            if (_order == value)
                return;
            _order = value;
            Stage.Drawing.InvalidateOrder();
        }
    }

    /// <summary>Another camera than the one for the UI, for what lies below it.</summary>
    public Camera? Camera
    {
        get => _camera;
        set
        {
            if (_camera == value)
                return;
            _camera = value;
            Stage.Drawing.InvalidateOrder();
        }
    }

    protected override void OnEnabled() => Stage.Drawing.InvalidateOrder();

    protected override void OnDisabled() => Stage.Drawing.InvalidateOrder();
}
