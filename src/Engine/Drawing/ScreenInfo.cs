using System.Numerics;

namespace Quillo.Engine.Drawing;

/// <summary>The size of the window in pixels.</summary>
public sealed class ScreenInfo(Vector2 size)
{
    public event Action? Resized;

    public Vector2 Size { get; private set; } = size;

    public void Resize(Vector2 size)
    {
        if (size == Size || size.X < 1 || size.Y < 1)
            return;
        Size = size;
        Resized?.Invoke();
    }
}
