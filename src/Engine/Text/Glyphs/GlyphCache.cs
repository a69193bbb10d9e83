/*
 * Makes a glyph's picture when its key is first asked for and keeps it for later calls. Find has
 * Add measure the path and Place reserve a box on a page, which draws the pixels later. Pictures
 * point to their pages, so Clear drops both together. Find goes on adding pages while IsFull is
 * true.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text.Fonts;
using SkiaSharp;

namespace Quillo.Engine.Text.Glyphs;

/// <summary>All glyphs that texts have needed, each at the sizes at which it stood on the screen.</summary>
internal sealed class GlyphCache : IDisposable
{
    /// <summary>Clear pixels around a glyph, for soft sampling.</summary>
    private const int Border = 1;

    /// <summary>
    /// IsFull turns true with the seventh page.
    /// </summary>
    private const int MostPages = 6;

    private readonly Dictionary<GlyphKey, GlyphPicture> _pictures = [];
    private readonly List<GlyphPage> _pages = [];

    public GlyphPicture Find(in GlyphKey key)
    {
        if (_pictures.TryGetValue(key, out var known))
            return known;
        return _pictures[key] = Add(key);
    }

    /// <summary>Whether so many sizes have come and gone that a fresh start is due.</summary>
    public bool IsFull => _pages.Count > MostPages;

    public void Dispose() => Clear();

    public void Clear()
    {
        foreach (var page in _pages)
            page.Dispose();
        _pages.Clear();
        _pictures.Clear();
    }

    private GlyphPicture Add(in GlyphKey key)
    {
        using var path = key.Face.Shape(key.Glyph);
        // The empty picture is stored too, so a blank is not measured again; TextPainter skips it
        // for its null Page.
        if (path is null || path.IsEmpty)
            return default;

        var scale = key.Size / FontFace.ShapeSize;
        var bounds = path.TightBounds;
        // Rounds outwards so that no edge is cut: a scaled left of 2.3, shift 0.25 and outline 1.5
        // give 1.05, floored to 1, less the border 0.
        var box = new SKRectI(
            (int)MathF.Floor((bounds.Left * scale) + key.Shift - key.Outline) - Border,
            (int)MathF.Floor((bounds.Top * scale) - key.Outline) - Border,
            (int)MathF.Ceiling((bounds.Right * scale) + key.Shift + key.Outline) + Border,
            (int)MathF.Ceiling((bounds.Bottom * scale) + key.Outline) + Border);
        if (box.Width > GlyphPage.Side || box.Height > GlyphPage.Side)
            return default;

        var (page, place) = Place(key, box);
        var texels = Rect.FromSize(new Vector2(place.X, place.Y), new Vector2(place.Width, place.Height));
        // The box counts y downwards and the picture upwards, so the negated bottom is the lower
        // left corner.
        return new GlyphPicture(
            page,
            new Rect(texels.Min / GlyphPage.Side, texels.Max / GlyphPage.Side),
            new Vector2(box.Left, -box.Bottom),
            texels.Size);
    }

    private (GlyphPage Page, Microsoft.Xna.Framework.Rectangle Place) Place(in GlyphKey key, SKRectI box)
    {
        foreach (var page in _pages)
        {
            if (page.TryAdd(key, box, out var place))
                return (page, place);
        }

        var added = new GlyphPage();
        _pages.Add(added);
        // Add has already turned away boxes larger than a page.
        added.TryAdd(key, box, out var first);
        return (added, first);
    }
}
