using System.Text;
using Quillo.Engine.Diagnostics;

namespace Quillo.Engine.Text.Fonts;

/// <summary>Fonts in the order in which they are asked for a character.</summary>
internal sealed class FontChain(FontFace[] faces, EngineLog log)
{
    private const float BlankAdvance = 0.5f;

    private readonly Dictionary<int, FontGlyph> _glyphs = [];

    public FontGlyph Find(int codepoint)
    {
        if (_glyphs.TryGetValue(codepoint, out var known))
            return known;
        return _glyphs[codepoint] = Search(codepoint);
    }

    private FontGlyph Search(int codepoint)
    {
        foreach (var face in faces)
        {
            if (face.Find(codepoint) is { } glyph)
                return glyph;
        }

        if (faces.Length > 0)
            log.Missing("glyph", $"{new Rune(codepoint)} (U+{codepoint:X4})");
        return new FontGlyph(null, 0, BlankAdvance);
    }
}
