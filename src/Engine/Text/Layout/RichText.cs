using System.Globalization;
using System.Text;
using Microsoft.Xna.Framework;
using Quillo.Engine.Text.Fonts;

namespace Quillo.Engine.Text.Layout;

/// <summary>
/// Turns a text into letters. A part between "&lt;color=#RRGGBB&gt;" and "&lt;/color&gt;" has that color; what only
/// looks like a tag is text.
/// </summary>
internal sealed class RichText
{
    private const string Open = "<color=#";
    private const string Close = "</color>";

    private readonly List<Color> _colors = [];

    public void Read(ReadOnlySpan<char> text, FontChain fonts, List<Letter> letters)
    {
        letters.Clear();
        _colors.Clear();
        while (!text.IsEmpty)
        {
            if (text[0] == '<' && ReadTag(text) is > 0 and var length)
            {
                text = text[length..];
                continue;
            }

            Rune.DecodeFromUtf16(text, out var rune, out var read);
            text = text[read..];
            var glyph = fonts.Find(rune.Value);
            letters.Add(new Letter(rune.Value, glyph, glyph.Advance, _colors.Count > 0 ? _colors[^1] : null));
        }
    }

    /// <summary>Takes in a tag and returns its length, or 0 when it is none.</summary>
    private int ReadTag(ReadOnlySpan<char> text)
    {
        if (text.StartsWith(Close, StringComparison.OrdinalIgnoreCase))
        {
            if (_colors.Count > 0)
                _colors.RemoveAt(_colors.Count - 1);
            return Close.Length;
        }

        if (!text.StartsWith(Open, StringComparison.OrdinalIgnoreCase))
            return 0;
        var end = text.IndexOf('>');
        if (end < 0 || ReadColor(text[Open.Length..end]) is not { } color)
            return 0;
        _colors.Add(color);
        return end + 1;
    }

    private static Color? ReadColor(ReadOnlySpan<char> digits)
    {
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return null;
        if (digits.Length == 6)
            value = (value << 8) | 0xFF;
        return new Color((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }
}
