using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>
/// The top of a UI tree. It scales its object so that a reference size always fits the window; beyond that, the
/// object's rectangle grows with the window's shape.
/// </summary>
public sealed class CanvasRoot : Behaviour
{
    private Vector2 _reference = new(1334, 750);

    [Authored]
    public Vector2 Reference
    {
        get => _reference;
        set
        {
            _reference = value;
            if (IsRunning)
                Fit();
        }
    }

    protected override void OnEnabled()
    {
        Stage.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Stage.Screen.Resized -= Fit;

    private void Fit()
    {
        var screen = Stage.Screen.Size;
        var pixelsPerUnit = MathF.Min(screen.X / _reference.X, screen.Y / _reference.Y);
        Transform.SizeDelta = screen / pixelsPerUnit;
        Transform.Scale = new Vector2(pixelsPerUnit * Camera.UiHeight / screen.Y);
    }
}
