using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Home.Rooms;

/// <summary>
/// Looks at a room: the drawn picture covers a window of up to 16:9, and the player's look goes to a piece that is tapped
/// and back.
/// </summary>
public sealed class RoomCamera
{
    public const float DesignWidth = 1625;
    public const float DesignHeight = 966;
    public const float PixelsPerUnit = 100;

    private const float FocusSeconds = 0.5f;

    /// <summary>The widest shape, width by height, in which the room fills the window. Beside it, its mirror images go on.</summary>
    private const float Widest = 16 / 9f;

    private Tween? _motion;
    private Vector2 _viewSize;
    private Vector2 _centre;

    public RoomCamera(Camera camera)
    {
        Camera = camera;
        Reset();
        Stage.Current.Screen.Resized += Reset;
    }

    public Camera Camera { get; }

    /// <summary>The middle of what is seen, in pixels of the room's picture.</summary>
    public Vector2 CenterPosition => _centre;

    public bool IsFocused { get; private set; }

    private static Vector2 Screen => Stage.Current.Screen.Size;

    private static float Aspect => MathF.Min(Screen.X / Screen.Y, Widest);

    /// <summary>Half the height in units at which an area of the picture covers the window.</summary>
    public static float CalculateOrthographicSize(float width, float height)
    {
        var aspect = Aspect;
        return (aspect > width / height ? width / aspect : height) / PixelsPerUnit / 2;
    }

    /// <summary>Where a point of the picture is seen when the camera has arrived.</summary>
    public Vector2 ToScreen(Vector2 offset)
    {
        var scale = Screen.Y * MathF.Max(Aspect / _viewSize.X, 1 / _viewSize.Y);
        return ((offset - _centre) * scale) + (Screen / 2);
    }

    /// <summary>Goes a third of the way to a piece and comes as near as the picture's edges allow.</summary>
    public void FocusOn(Vector2 offset)
    {
        if (IsFocused)
            return;
        IsFocused = true;
        _centre = offset / 3;
        _viewSize = new Vector2(DesignWidth - (2 * MathF.Abs(_centre.X)), DesignHeight - (2 * MathF.Abs(_centre.Y)));
        Glide(_centre / PixelsPerUnit, 2 * CalculateOrthographicSize(_viewSize.X, _viewSize.Y));
    }

    public void FocusOff()
    {
        if (!IsFocused)
            return;
        LookAtAll();
        Glide(Vector2.Zero, FullHeight());
    }

    /// <summary>For a picture of any shape: does something while as much of the room is seen as fills it.</summary>
    public void ShowAllWhile(float ratio, Action action)
    {
        var (position, height) = (Camera.Position, Camera.Height);
        Camera.Position = Vector2.Zero;
        Camera.Height = MathF.Min(DesignHeight, DesignWidth / ratio) / PixelsPerUnit;
        action();
        (Camera.Position, Camera.Height) = (position, height);
    }

    public void Dispose()
    {
        Stage.Current.Screen.Resized -= Reset;
        _motion?.Stop();
    }

    private static float FullHeight() => 2 * CalculateOrthographicSize(DesignWidth, DesignHeight);

    private void Reset()
    {
        _motion?.Stop();
        LookAtAll();
        Camera.Position = Vector2.Zero;
        Camera.Height = FullHeight();
    }

    private void LookAtAll()
    {
        IsFocused = false;
        _centre = Vector2.Zero;
        _viewSize = new Vector2(DesignWidth, DesignHeight);
    }

    private void Glide(Vector2 position, float height)
    {
        var (fromPosition, fromHeight) = (Camera.Position, Camera.Height);
        _motion?.Stop();
        _motion = Stage.Current.Tweens.Number(0, 1, FocusSeconds, way =>
        {
            Camera.Position = Vector2.Lerp(fromPosition, position, way);
            Camera.Height = float.Lerp(fromHeight, height, way);
        });
    }
}
