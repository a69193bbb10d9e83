using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.Level.Devices;

namespace Quillo.Game.Level.Robot;

/// <summary>Where a device is to be tapped.</summary>
internal static class TapZones
{
    /// <summary>The middle of a device's tap zone in the world; null when it has none.</summary>
    public static Vector2? Find(LevelCollection level, BaseComponent device) => FindZone(level, device)?.Transform.Middle;

    /// <summary>A device's tap zone; null when it has none.</summary>
    public static SceneObject? FindZone(LevelCollection level, BaseComponent device)
    {
        var zones = level.DeskCtr.Object.Find("ResponseArea");
        var name = device.Name.Replace("Ultra", "");
        return zones?.Find($"{name}Level{device.Level}") ?? zones?.Find(name);
    }
}
