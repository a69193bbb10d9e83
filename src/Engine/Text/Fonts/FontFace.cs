using SkiaSharp;

namespace Quillo.Engine.Text.Fonts;

/// <summary>One font file. It is opened when a text first needs it.</summary>
internal sealed class FontFace(string family, int weight, Func<SKData> load) : IDisposable
{
    /// <summary>Outlines are taken at this size and scaled from there, so that measures do not depend on the size.</summary>
    public const float OutlineSize = 1024;

    private SKTypeface? _typeface;
    private SKFont? _font;

    public string Family => family;

    public int Weight => weight;

    /// <summary>How large this font is drawn beside the main one, so that both look of one size.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>How far it is raised, in text sizes, so that both stand on one line's middle.</summary>
    public float Lift { get; private set; }

    private SKFont Font => _font ?? Open();

    public FontGlyph? Find(int codepoint)
    {
        var index = Font.GetGlyph(codepoint);
        if (index == 0)
            return null;
        Span<float> widths = stackalloc float[1];
        Font.GetGlyphWidths([index], widths, []);
        return new FontGlyph(this, index, widths[0] / OutlineSize * Scale);
    }

    /// <summary>The shape of a glyph at <see cref="OutlineSize"/>, y downwards; null for a blank.</summary>
    public SKPath? Outline(ushort glyph) => Font.GetGlyphPath(glyph);

    public void Dispose()
    {
        _font?.Dispose();
        _typeface?.Dispose();
        _font = null;
        _typeface = null;
    }

    private SKFont Open()
    {
        using var data = load();
        _typeface = SKTypeface.FromData(data) ?? throw new InvalidDataException($"The font {family}-{weight} can't be read.");
        return _font = new SKFont(_typeface, OutlineSize) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
    }
}
