using HarfBuzzSharp;
using Quillo.Engine.Diagnostics;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Quillo.Engine.Text.Fonts;

/// <summary>One font file. It is opened when a text first needs it; one that can't be read has no letters.</summary>
internal sealed class FontFace(string family, int weight, Func<SKData> load, EngineLog log) : IDisposable
{
    /// <summary>Shapes are taken at this size and scaled from there, so that measures do not depend on the size.</summary>
    public const int ShapeSize = 1024;

    /// <summary>Ideographs and Hangul are made this high, which looks as large as the main font beside them.</summary>
    private const float IdeographHeight = 0.9f;

    private static readonly Feature[] NoLigatures = [new(Tag.Parse("liga"), 0), new(Tag.Parse("clig"), 0)];

    private SKData? _data;
    private SKTypeface? _typeface;
    private SKFont? _shapes;
    private Font? _measures;
    private Buffer? _buffer;
    private bool _isBroken;

    public string Family => family;

    public int Weight => weight;

    /// <summary>How large this font is drawn beside the main one, so that both look of one size.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>How far it is raised, in text sizes, so that both have their middle at one height.</summary>
    public float Lift { get; private set; }

    /// <summary>The glyph of a character in the form that it has in a script, or null when the font has none.</summary>
    public FontGlyph? Find(int codepoint, Script script)
    {
        if (!TryOpen() || !_measures!.TryGetGlyph(codepoint, out _) || Shape(codepoint, null, script) != 1)
            return null;
        var index = (ushort)_buffer!.GetGlyphInfoSpan()[0].Codepoint;
        var advance = ShapedWidth() * Scale;
        using var shape = Shape(index);
        var blank = shape is null || shape.IsEmpty ? 0 : advance - (shape.TightBounds.Right / ShapeSize * Scale);
        return new FontGlyph(this, index, advance, blank);
    }

    /// <summary>How much closer two neighbours stand than each would alone.</summary>
    public float Kerning(int codepoint, int next, Script script)
    {
        if (!TryOpen() || Shape(codepoint, next, script) != 2)
            return 0;
        var together = ShapedWidth();
        Shape(codepoint, null, script);
        var first = ShapedWidth();
        Shape(next, null, script);
        return (together - first - ShapedWidth()) * Scale;
    }

    /// <summary>The outline of a glyph at <see cref="ShapeSize"/>, y downwards; null for a blank.</summary>
    public SKPath? Shape(ushort glyph) => _shapes!.GetGlyphPath(glyph);

    public void Dispose()
    {
        _buffer?.Dispose();
        _measures?.Dispose();
        _shapes?.Dispose();
        _typeface?.Dispose();
        _data?.Dispose();
        _measures = null;
    }

    private bool TryOpen()
    {
        if (_measures is not null || _isBroken)
            return !_isBroken;
        _data = load();
        _typeface = SKTypeface.FromData(_data);
        if (_typeface is null)
        {
            _isBroken = true;
            log.Damage($"The font '{family}-{weight}' can't be read.");
            return false;
        }

        _shapes = new SKFont(_typeface, ShapeSize) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        using var blob = new Blob(_data.Data, (int)_data.Size, MemoryMode.ReadOnly);
        using var face = new Face(blob, 0);
        _measures = new Font(face);
        _measures.SetScale(ShapeSize, ShapeSize);
        _buffer = new Buffer();
        MatchMainFont();
        return true;
    }

    private void MatchMainFont()
    {
        var sample = _shapes!.GetGlyph('國') is > 0 and var ideograph ? ideograph : _shapes.GetGlyph('한');
        if (sample == 0 || Shape(sample) is not { } shape)
            return;
        var bounds = shape.TightBounds;
        shape.Dispose();
        Scale = IdeographHeight * ShapeSize / bounds.Height;
        Lift = (FontLibrary.CapitalHeight / 2) + (bounds.MidY / ShapeSize * Scale);
    }

    private int Shape(int codepoint, int? next, Script script)
    {
        var buffer = _buffer!;
        buffer.ClearContents();
        buffer.AddUtf32(next is { } second ? [codepoint, second] : [codepoint]);
        buffer.Direction = Direction.LeftToRight;
        buffer.Script = family == Script.MainFamily ? HarfBuzzSharp.Script.Latin : script.Letters;
        buffer.Language = script.Language;
        _measures!.Shape(buffer, NoLigatures);
        return buffer.Length;
    }

    private float ShapedWidth()
    {
        var width = 0;
        foreach (ref readonly var position in _buffer!.GetGlyphPositionSpan())
            width += position.XAdvance;
        return (float)width / ShapeSize;
    }
}
