using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Home.Rooms;

/// <summary>
/// Looks at a room: the drawn picture covers the whole window, whatever its shape, and the player's look goes to a piece
/// that is tapped and back.
/// </summary>
public sealed class RoomCamera
{
    public const float DesignWidth = 1625;
    public const float DesignHeight = 966;
    public const float PixelsPerUnit = 100;

    private const float FocusSeconds = 0.5f;

    /// <summary>Above the point of a pin, so much is seen of what it stands for. The pin itself keeps below the counters.</summary>
    private const float RoomAbove = 30;
    private const float RoomBelow = 40;

    /// <summary>How far below its middle a room is seen in a window of the usual shape. A wider one cuts the ceiling, not the floor.</summary>
    private const float DepthInView = 457;

    /// <summary>Up to this shape, width by height, the room fills the window. In a wider one too little of its height would be left.</summary>
    private const float WidestFull = 2.4f;

    /// <summary>The shape of the part that it fills there. Beside it, its walls go on in the dark.</summary>
    private const float BetweenWings = 2;

    private Tween? _motion;
    private Vector2 _viewSize;
    private Vector2 _centre;
    private Vector2 _home;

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

    private static float Aspect => Screen.X / Screen.Y is var aspect and <= WidestFull ? aspect : BetweenWings;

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

    /// <summary>A wide window does not show the whole height: there, the look goes up or down to where furniture is wanted.</summary>
    /// <param name="places">The points at which pins hang.</param>
    public void KeepInView(IReadOnlyList<Vector2> places)
    {
        var half = FullHeight() * PixelsPerUnit / 2;
        var home = Usual();
        if (places.Count > 0)
        {
            var lowest = places.Max(static place => place.Y) + RoomAbove - half;
            var highest = places.Min(static place => place.Y) - RoomBelow + half;
            var slack = (DesignHeight / 2) - half;
            var wanted = lowest > highest ? (lowest + highest) / 2 : Math.Clamp(home.Y, lowest, highest);
            home.Y = Math.Clamp(wanted, -slack, slack);
        }

        if (_home == home)
            return;
        _home = home;
        if (IsFocused)
            return;
        LookAtAll();
        Glide(_home / PixelsPerUnit, FullHeight());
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
        Glide(_home / PixelsPerUnit, FullHeight());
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

    private static Vector2 Usual() => new(0, MathF.Min(0, (FullHeight() * PixelsPerUnit / 2) - DepthInView));

    private void Reset()
    {
        _motion?.Stop();
        _home = Usual();
        LookAtAll();
        Camera.Position = _home / PixelsPerUnit;
        Camera.Height = FullHeight();
    }

    private void LookAtAll()
    {
        IsFocused = false;
        _centre = _home;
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
