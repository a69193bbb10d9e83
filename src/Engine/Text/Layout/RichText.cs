using System.Text;
using Microsoft.Xna.Framework;
using Quillo.Engine.Templates;
using Quillo.Engine.Text.Fonts;
using Quillo.Engine.Text.Styles;

namespace Quillo.Engine.Text.Layout;

/// <summary>
/// Turns a text into letters. A part between "&lt;color=#RRGGBB&gt;" and "&lt;/color&gt;" has that color, and one between
/// "&lt;a href=ADDRESS&gt;" and "&lt;/a&gt;" is a link; what only looks like a tag is text.
/// </summary>
internal sealed class RichText
{
    private const string Open = "<color=#";
    private const string Close = "</color>";
    private const string OpenLink = "<a href=";
    private const string CloseLink = "</a>";

    private readonly List<Color> _colors = [];
    private string? _link;

    /// <param name="text">The text.</param>
    /// <param name="hasTags">Otherwise everything is a letter, as in what a player has written.</param>
    /// <param name="fonts">Where its letters are looked for.</param>
    /// <param name="letters">Is filled anew.</param>
    public void Read(ReadOnlySpan<char> text, bool hasTags, FontChain fonts, List<Letter> letters)
    {
        letters.Clear();
        _colors.Clear();
        _link = null;
        while (!text.IsEmpty)
        {
            if (hasTags && text[0] == '<' && ReadTag(text) is > 0 and var length)
            {
                text = text[length..];
                continue;
            }

            Rune.DecodeFromUtf16(text, out var rune, out var read);
            text = text[read..];
            var glyph = fonts.Find(rune.Value);
            letters.Add(new Letter(rune.Value, glyph, glyph.Advance, _colors.Count > 0 ? _colors[^1] : _link is null ? null : TextStyles.LinkColor, _link));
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

        if (text.StartsWith(CloseLink, StringComparison.OrdinalIgnoreCase))
        {
            _link = null;
            return CloseLink.Length;
        }

        return text.StartsWith(OpenLink, StringComparison.OrdinalIgnoreCase) ? ReadLink(text) : ReadColor(text);
    }

    private int ReadLink(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        if (end < 0)
            return 0;
        _link = text[OpenLink.Length..end].Trim("\"' ").ToString();
        return end + 1;
    }

    private int ReadColor(ReadOnlySpan<char> text)
    {
        if (!text.StartsWith(Open, StringComparison.OrdinalIgnoreCase))
            return 0;
        var end = text.IndexOf('>');
        if (end < 0 || !PlainValues.TryReadColor(text[(Open.Length - 1)..end], out var color))
            return 0;
        _colors.Add(color);
        return end + 1;
    }
}
