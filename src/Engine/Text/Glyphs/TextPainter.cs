using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Text.Fonts;
using Quillo.Engine.Text.Layout;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Engine.Text.Glyphs;

/// <summary>Adds the quads of a text to a mesh, one coat at a time: all outlines must lie below all letters.</summary>
internal readonly struct TextPainter(QuadMesh mesh, GlyphCache glyphs, TextLayout layout, TextPlace place, PixelGrid grid)
{
    /// <summary>Thinner edges would not show.</summary>
    private const float LeastEdge = 1.5f;

    /// <param name="color">The outline's.</param>
    /// <param name="width">How far it reaches, in text sizes.</param>
    /// <param name="drop">How far it lies below the letters, in text sizes.</param>
    public void AddOutline(Color color, float width, float drop)
    {
        var reach = MathF.Max(LeastEdge, width * place.Size);
        var down = drop > 0 ? MathF.Max(LeastEdge, drop * place.Size) : 0;
        Add(color, color, reach, down, inOwnColors: false);
    }

    /// <param name="upper">The color at the upper end of capital letters.</param>
    /// <param name="lower">The color on the line.</param>
    public void AddLetters(Color upper, Color lower) => Add(upper, lower, 0, 0, inOwnColors: true);

    private void Add(Color upper, Color lower, float outline, float down, bool inOwnColors)
    {
        var lines = layout.Lines;
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i];
            var pen = place.Start(line, i, lines.Length) - new Vector2(0, down);
            var shading = new Shading(upper, lower, pen.Y + (FontLibrary.CapitalHeight * place.Size), pen.Y);
            foreach (ref readonly var letter in layout.Letters.Slice(line.First, line.Count))
            {
                Add(letter.Glyph, pen, outline, inOwnColors && letter.Color is { } own ? Shading.Flat(own) : shading);
                pen.X += letter.Advance * place.Size;
            }

            if (line.IsShortened)
                Add(layout.Ellipsis, pen, outline, shading);
        }
    }

    private void Add(in FontGlyph glyph, Vector2 pen, float outline, in Shading shading)
    {
        if (glyph.Face is not { } face)
            return;
        pen.Y += face.Lift * place.Size;
        var size = place.Size * grid.Scale;
        var pixels = grid.ToPixels(pen);
        var shift = 0f;
        if (grid.Snaps)
        {
            var steps = StepsInPixel(size);
            var x = MathF.Round(pixels.X * steps) / steps;
            pixels = new Vector2(MathF.Floor(x), MathF.Round(pixels.Y));
            shift = x - pixels.X;
        }

        var reach = (outline + (glyph.Thickening * place.Size)) * grid.Scale;
        var picture = glyphs.Find(new GlyphKey(face, glyph.Index, Round(size * face.Scale), Round(reach), shift));
        if (picture.Page is null)
            return;
        var corner = pixels + picture.Corner;
        var quad = new Rect(grid.ToUnits(corner), grid.ToUnits(corner + picture.Size));
        mesh.Add(picture.Page, quad, picture.Texels, shading.At(quad.Max.Y), shading.At(quad.Min.Y));
    }

    /// <summary>Small letters are drawn at parts of a pixel, or their gaps would be uneven.</summary>
    private static int StepsInPixel(float size) => size < 28 ? 4 : size < 56 ? 2 : 1;

    /// <summary>Sizes that differ only by the noise of a calculation share a picture.</summary>
    private static float Round(float pixels) => MathF.Round(pixels * 16) / 16;
}
