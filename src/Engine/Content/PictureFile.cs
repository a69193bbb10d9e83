using System.Numerics;
using Quillo.Engine.Drawing;
using SkiaSharp;

namespace Quillo.Engine.Content;

/// <summary>Turns picture files that come from elsewhere than the atlases, such as portraits, into sprites.</summary>
public static class PictureFile
{
    /// <summary>The whole picture as a sprite, with its lower left corner as the pivot.</summary>
    /// <exception cref="InvalidDataException">The file holds no picture.</exception>
    public static Sprite Read(string name, Stream file)
    {
        using var decoded = SKBitmap.Decode(file) ?? throw new InvalidDataException($"{name} is no picture.");
        return ToSprite(name, decoded);
    }

    /// <summary>The same for a picture that was drawn, which may change or go afterwards.</summary>
    public static Sprite ToSprite(string name, SKBitmap drawn)
    {
        using var picture = drawn.Copy(SKColorType.Rgba8888);
        var pixels = new AtlasPage(picture.Width, picture.Height, [picture.Bytes]);
        var size = new Vector2(picture.Width, picture.Height);
        var whole = Rect.FromSize(Vector2.Zero, size);
        return new Sprite(name, new TexturePage(() => pixels), size, Vector2.Zero, whole, new Rect(Vector2.Zero, Vector2.One), default, default);
    }
}
