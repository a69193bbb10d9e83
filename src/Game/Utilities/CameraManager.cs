using Quillo.Engine;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Utilities;

/// <summary>The cameras of the game. All of them draw in every frame, the main one below the windows.</summary>
public static class CameraManager
{
    private const int BelowWindows = 0;

    /// <summary>Looks into the room. Whoever stands there has a canvas with this camera.</summary>
    public static Camera MainCamera => Stage.Current.Services.Get(static () => CreateCamera(BelowWindows));

    public static Camera UICamera => Stage.Current.UiCamera;

    /// <param name="order">Cameras of a higher order draw over those of a lower one.</param>
    public static Camera CreateCamera(int order) => new(Stage.Current.Screen, order);
}
