/*
 * Takes a picture of a room through its own camera, and makes a signed copy by drawing a template
 * around it. Both methods return a bitmap that the caller owns and must dispose.
 */
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Utilities;
using SkiaSharp;

namespace Quillo.Game.Lobby.Finished;

/// <summary>Pictures of a room without any buttons.</summary>
internal static class RoomPhoto
{
    private const string Template = "UI/Basic/UITemplates/RoomPhoto";

    public static SKBitmap Take(Room room, int width, int height)
    {
        SKBitmap? photo = null;
        // The callback has to run before ShowAllWhile returns, as the result is read right after
        // it. The cast keeps the fraction: 800 by 600 gives 1.33, not 1.
        room.View.ShowAllWhile((float)width / height, () => photo = new PhotoGrapher(room.Camera, width, height).Take());
        return photo!;
    }

    /// <summary>The same picture with the game's name in its corner, as others get to see it.</summary>
    public static SKBitmap Sign(SKBitmap photo)
    {
        var template = Stage.Current.Templates.Make(Template)!;
        var sprite = PictureFile.ToSprite(nameof(RoomPhoto), photo);
        try
        {
            template.Find("Room")!.Get<Image>()!.Sprite = sprite;
            var signed = new SKBitmap(photo.Width, photo.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var renderer = new PictureRenderer();
            renderer.DrawAlone(template, signed);
            return signed;
        }
        finally
        {
            // Runs even if drawing fails, so that neither the template nor the sprite's page is
            // left behind.
            template.DestroyNow();
            sprite.Page.Dispose();
        }
    }
}
