using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Home.Rooms;

/// <summary>The part of the window that shows the room: all of it, and on long screens as much as the height says.</summary>
public sealed class RoomView
{
    private const float WideRatio = 1.7777778f;

    public enum ScreenAspect
    {
        Pad = 0,
        Normal = 1,
        Long = 2,
    }

    public static RoomView Instance => Manager<RoomView>.Instance;

    /// <summary>The part of a long screen's height, 0 to 1.</summary>
    public float RoomViewHeight { get; set; } = 1;

    private static Vector2 Screen => Stage.Current.Screen.Size;

    public Vector2 GetViewportRectSize() => GetScreenAspect() == ScreenAspect.Long ? Screen * new Vector2(1, RoomViewHeight) : Screen;

    /// <summary>No screen counts as long yet.</summary>
    public ScreenAspect GetScreenAspect() => Screen.X / Screen.Y < WideRatio ? ScreenAspect.Pad : ScreenAspect.Normal;

    /// <summary>What it covers of the screen, which is 1 wide and 1 high. What is left free lies at the lower edge.</summary>
    public Rect GetNormalizedViewportRect() => new(Vector2.One - (GetViewportRectSize() / Screen), Vector2.One);

    /// <summary>A point of the screen, 0 to 1 across and up.</summary>
    public Vector2 GetNormalizedPosition(Vector2 screenPosition)
    {
        var size = GetViewportRectSize();
        return (screenPosition - new Vector2(0, Screen.Y - size.Y)) / size;
    }

    /// <summary>The same for a room that is only planned: it has the whole screen.</summary>
    public Rect GetBluePrintNormalizedViewportRect() => new(Vector2.Zero, Vector2.One);

    public Vector2 GetViewportPosition() => Vector2.Zero;

    /// <summary>Nothing lies below the room.</summary>
    public float CalculateDecorationBottomScreenHeight() => 0;
}
