using System.Numerics;
using Quillo.Engine;

namespace Quillo.Game.Home.Rooms;

/// <summary>The part of the window that shows the room: all of it.</summary>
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

    private static Vector2 Screen => Stage.Current.Screen.Size;

    public Vector2 GetViewportRectSize() => Screen;

    public ScreenAspect GetScreenAspect() => Screen.X / Screen.Y < WideRatio ? ScreenAspect.Pad : ScreenAspect.Normal;

    /// <summary>A point of the screen, 0 to 1 across and up.</summary>
    public Vector2 GetNormalizedPosition(Vector2 screenPosition) => screenPosition / Screen;
}
