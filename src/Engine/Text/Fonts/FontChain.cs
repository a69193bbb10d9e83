/*
 * Finds the glyph of a character by asking the fonts in turn, and the kerning of two neighbours,
 * and keeps both answers. Find calls Search for a character it has not seen; Kerning calls Find to
 * learn which font draws each one. The kept answers hold for the one weight and script of the
 * chain, and a missing glyph is logged once per character, since its substitute is kept too.
 */
using System.Globalization;
using System.Text;
using Quillo.Engine.Diagnostics;

namespace Quillo.Engine.Text.Fonts;

/// <summary>Fonts in the order in which they are asked for a character.</summary>
internal sealed class FontChain(FontFace[] faces, int weight, Script script, EngineLog log)
{
    /// <summary>Signs that stand differently in each script.</summary>
    private const string Signs = "“”‘’…—·，。、；：！？";

    private const int BoldWeight = 700;

    /// <summary>The other fonts have one weight each, right for plain text: titles get this much more.</summary>
    private const float BoldThickening = 0.012f;

    /// <summary>
    /// Null when no font has the family that the script names; signs then go through the fonts in
    /// order like other characters.
    /// </summary>
    private readonly FontFace? _signs = Array.Find(faces, face => face.Family == script.Signs);
    private readonly Dictionary<int, FontGlyph> _glyphs = [];
    private readonly Dictionary<(int, int), float> _kerning = [];

    public FontGlyph Find(int codepoint)
    {
        if (_glyphs.TryGetValue(codepoint, out var known))
            return known;
        return _glyphs[codepoint] = Search(codepoint);
    }

    /// <summary>How far two neighbours move together; only letters do.</summary>
    public float Kerning(int codepoint, int next)
    {
        const int FirstIdeograph = 0x2E80;
        if (codepoint >= FirstIdeograph || next >= FirstIdeograph || codepoint <= ' ' || next <= ' ')
            return 0;
        if (_kerning.TryGetValue((codepoint, next), out var known))
            return known;
        var face = Find(codepoint).Face;
        // Kerning comes from a single font, so a pair from two fonts, or without one, gets 0.
        return _kerning[(codepoint, next)] = face is null || face != Find(next).Face ? 0 : face.Kerning(codepoint, next, script);
    }

    private FontGlyph Search(int codepoint)
    {
        var category = CharUnicodeInfo.GetUnicodeCategory(codepoint);
        if (category is UnicodeCategory.Control or UnicodeCategory.Format)
            return default;
        // The range is checked before the cast, which would cut U+12014 down to the dash U+2014.
        if (codepoint <= char.MaxValue && Signs.Contains((char)codepoint) && Find(_signs, codepoint) is { } sign)
            return sign;
        foreach (var face in faces)
        {
            if (Find(face, codepoint) is { } glyph)
                return glyph;
        }

        // A space that no font has, such as U+00A0, borrows the plain one. Leaving out ' ' itself
        // keeps this from calling itself forever.
        if (category == UnicodeCategory.SpaceSeparator && codepoint != ' ')
            return Find(' ');
        if (faces.Length > 0)
            log.Missing("glyph", $"{new Rune(codepoint)} (U+{codepoint:X4})");
        // A glyph without a font still takes up half a text size, so the gap stays visible.
        return new FontGlyph(null, 0, Advance: 0.5f, Blank: 0);
    }

    private FontGlyph? Find(FontFace? face, int codepoint)
    {
        if (face?.Find(codepoint, script) is not { } glyph)
            return null;
        return face.Family != Script.MainFamily && weight >= BoldWeight ? glyph with { Thickening = BoldThickening } : glyph;
    }
}
