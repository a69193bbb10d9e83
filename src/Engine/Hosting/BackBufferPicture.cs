/*
 * Reads a rectangle of the back buffer into memory and writes it as a PNG, so it has to run once
 * the scene is drawn.
 */
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Quillo.Engine.Hosting;

/// <summary>Saves what a part of the window shows.</summary>
internal static class BackBufferPicture
{
    public static void Save(GraphicsDevice device, Rectangle part, string file)
    {
        // Four bytes a pixel: 800 by 600 takes 1,920,000.
        var pixels = new byte[part.Width * part.Height * 4];
        device.GetBackBufferData(part, pixels, 0, pixels.Length);

        // Opaque keeps alpha values left by drawing from making the picture see-through.
        using var picture = new SKBitmap(part.Width, part.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
