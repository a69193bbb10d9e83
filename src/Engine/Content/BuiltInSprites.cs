/*
 * Paints two small square pictures in code and wraps each in a sprite with a page of its own, so
 * neither needs a file. Atlas also takes the chessboard as the pixels of a page that can't be
 * read.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Content;

/// <summary>The two pictures that must exist before any content is there.</summary>
internal static class BuiltInSprites
{
    private const int Side = 32;

    public static Sprite MakeWhite() => Make("white", static () => Paint(static (_, _) => Color.White));

    public static Sprite MakePlaceholder() => Make("missing", PaintPlaceholder);

    /// <summary>A pink and black chessboard: nobody overlooks it.</summary>
    public static AtlasPage PaintPlaceholder() =>
        Paint(static (x, y) => ((x / 8) + (y / 8)) % 2 == 0 ? new Color(255, 0, 170) : Color.Black);

    private static Sprite Make(string name, Func<AtlasPage> paint)
    {
        var page = new TexturePage(paint);
        var size = new Vector2(Side);
        // The middle half of the page, pixels 8 to 24 each way, fills the whole sprite; of the
        // chessboard that is two by two squares.
        var texels = new Rect(new Vector2(0.25f), new Vector2(0.75f));
        return new Sprite(name, page, size, size / 2, Rect.FromSize(Vector2.Zero, size), texels, default, default);
    }

    private static AtlasPage Paint(Func<int, int, Color> pixel)
    {
        var pixels = new byte[Side * Side * 4];
        // Pixels run row by row: with a side of 32, i = 33 is x = 1, y = 1.
        for (var i = 0; i < Side * Side; i++)
        {
            var color = pixel(i % Side, i / Side);
            (pixels[i * 4], pixels[(i * 4) + 1], pixels[(i * 4) + 2], pixels[(i * 4) + 3]) = (color.R, color.G, color.B, color.A);
        }

        return new AtlasPage(Side, Side, [pixels]);
    }
}
