using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>
/// What part of the world fills the screen. The one for the UI never moves: 10 units high around 0, 0. Others
/// draw below it and can move and zoom.
/// </summary>
public sealed class Camera(ScreenInfo screen, int order)
{
    public const float UiHeight = 10;

    public int Order { get; } = order;

    public Vector2 Position { get; set; }

    /// <summary>How many world units the screen is high.</summary>
    public float Height { get; set; } = UiHeight;

    public float PixelsPerUnit => screen.Size.Y / Height;

    /// <summary>Screen points count in pixels from the lower left corner.</summary>
    public Vector2 ToScreen(Vector2 world) => ((world - Position) * PixelsPerUnit) + (screen.Size / 2);

    public Vector2 ToWorld(Vector2 screenPoint) => ((screenPoint - (screen.Size / 2)) / PixelsPerUnit) + Position;

    /// <summary>Whether any of an object's rectangle lies on the screen.</summary>
    public bool Sees(Transform transform) => View.Overlaps(Rect.Around(transform));

    /// <summary>The same view on another screen.</summary>
    internal Camera On(ScreenInfo other) => new(other, Order) { Position = Position, Height = Height };

    internal Rect View
    {
        get
        {
            var half = new Vector2(Height * screen.Size.X / screen.Size.Y, Height) / 2;
            return new Rect(Position - half, Position + half);
        }
    }
}
