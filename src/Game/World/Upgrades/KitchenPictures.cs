using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.Game.World.Upgrades;

/// <summary>Things of the kitchen come in all sizes: each stands on its foot and fills its place as well as it can.</summary>
internal static class KitchenPictures
{
    /// <summary>Beside a number: as large as the picture that stands there.</summary>
    public static void Show(Image image, int mapId, UpgradeConfig row)
    {
        var room = image.Transform.Size;
        image.Sprite = Stage.Current.Assets.Sprite($"Map{mapId}Atlas/{row.Image}", nameof(KitchenPictures));
        var size = image.Sprite.Size;
        var scale = Math.Min(room.X / size.X, room.Y / size.Y);
        image.Transform.Scale = size * scale / room;
    }

    public static void Show(Image image, int mapId, UpgradeConfig row, Vector2 room)
    {
        image.Sprite = Stage.Current.Assets.Sprite($"Map{mapId}Atlas/{row.Image}", nameof(KitchenPictures));
        image.UseNativeSize();
        image.Transform.Pivot = new Vector2(0.5f, 0);
        image.Transform.LocalPosition = Vector2.Zero;
        var size = image.Transform.Size;
        image.Transform.Scale = new Vector2(Math.Min(room.X / size.X, room.Y / size.Y));
    }
}
