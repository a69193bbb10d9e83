using System.Numerics;

namespace Quillo.Engine.Drawing;

/// <summary>The game's window.</summary>
public sealed class ScreenInfo(Vector2 size)
{
    private bool _isFull;

    public event Action? Resized;

    public event Action? FullScreenChanged;

    /// <summary>In pixels.</summary>
    public Vector2 Size { get; private set; } = size;

    /// <summary>Whether the window fills the screen, or is to fill it.</summary>
    public bool IsFull
    {
        get => _isFull;
        set
        {
            if (_isFull == value)
                return;
            _isFull = value;
            FullScreenChanged?.Invoke();
        }
    }

    public void Resize(Vector2 size)
    {
        if (size == Size || size.X < 1 || size.Y < 1)
            return;
        Size = size;
        Resized?.Invoke();
    }
}
