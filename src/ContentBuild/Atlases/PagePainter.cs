/*
 * Collects the pixels of one atlas page in a single buffer, which Finish hands over as an
 * AtlasPage. Paint takes the place of the sprite's own first pixel, so left and top must leave
 * PagePacker.Border free before them, as the places from PagePacker do.
 */
using Quillo.ContentBuild.Sprites;
using Quillo.Engine.Content;

namespace Quillo.ContentBuild.Atlases;

/// <summary>Puts sprites on a page.</summary>
public sealed class PagePainter(int width, int height)
{
    private const int Channels = RenderedSprite.BytesPerPixel;

    private readonly byte[] _pixels = new byte[width * height * Channels];

    /// <summary>Paints a sprite and repeats its outermost pixels all round it.</summary>
    public void Paint(RenderedSprite sprite, int left, int top)
    {
        for (var y = -PagePacker.Border; y < sprite.Height + PagePacker.Border; y++)
        {
            // Rows outside the sprite clamp to its nearest one: y = -4 reads row 0, and y = Height
            // + 3 reads row Height - 1.
            var source = sprite.Pixels.AsSpan(Math.Clamp(y, 0, sprite.Height - 1) * sprite.Width * Channels, sprite.Width * Channels);
            var row = _pixels.AsSpan(((top + y) * width + left - PagePacker.Border) * Channels, (sprite.Width + 2 * PagePacker.Border) * Channels);
            source.CopyTo(row[(PagePacker.Border * Channels)..]);
            for (var x = 0; x < PagePacker.Border; x++)
            {
                source[..Channels].CopyTo(row[(x * Channels)..]);
                source[^Channels..].CopyTo(row[^((x + 1) * Channels)..]);
            }
        }
    }

    public AtlasPage Finish() => new(width, height, [_pixels]);
}
