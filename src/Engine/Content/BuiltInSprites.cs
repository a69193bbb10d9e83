using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Drawing;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Content;

/// <summary>The two pictures that must exist before any content is there.</summary>
internal static class BuiltInSprites
{
    private const int Side = 32;

    public static Sprite MakeWhite() => Make("white", static (_, _) => Color.White);

    /// <summary>A pink and plum chessboard: nobody overlooks it.</summary>
    public static Sprite MakePlaceholder() => Make(
        "missing",
        static (x, y) => ((x / 8) + (y / 8)) % 2 == 0 ? new Color(255, 0, 170) : new Color(55, 21, 53));

    private static Sprite Make(string name, Func<int, int, Color> pixel)
    {
        var page = new TexturePage(device =>
        {
            var texture = new Texture2D(device, Side, Side);
            texture.SetData(Enumerable.Range(0, Side * Side).Select(i => pixel(i % Side, i / Side)).ToArray());
            return texture;
        });
        var size = new Vector2(Side);
        var texels = new Rect(new Vector2(0.25f), new Vector2(0.75f));
        return new Sprite(name, page, size, size / 2, Rect.FromSize(Vector2.Zero, size), texels, default, default);
    }
}
