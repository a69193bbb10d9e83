using System.Runtime.InteropServices;
using Quillo.Engine.Text.Fonts;

namespace Quillo.Engine.Text.Layout;

/// <summary>A text broken into lines. All lengths are in text sizes, so that one reading serves every size.</summary>
internal sealed class TextLayout
{
    private readonly RichText _reader = new();
    private readonly List<Letter> _letters = [];
    private readonly List<TextLine> _lines = [];

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    public float Width { get; private set; }

    /// <summary>Whether a word was longer than a line and had to be cut.</summary>
    public bool CutsWords { get; private set; }

    public void Read(ReadOnlySpan<char> text, FontChain fonts) => _reader.Read(text, fonts, _letters);

    /// <param name="room">The longest line; infinity for no wrapping.</param>
    public void Break(float room)
    {
        _lines.Clear();
        Width = 0;
        CutsWords = false;
        for (var first = 0; first < _letters.Count;)
            first = AddLine(first, room);
    }

    /// <summary>Adds one line and returns where the next one begins.</summary>
    private int AddLine(int first, float room)
    {
        var letters = Letters;
        var pen = 0f;
        var inked = 0f;
        var lastBreak = (At: first, Width: 0f);
        for (var i = first; i < letters.Length; i++)
        {
            if (letters[i].Code == LineBreaks.Newline)
                return EndLine(first, i, inked, i + 1);
            if (i > first && LineBreaks.IsAllowed(letters[i - 1].Code, letters[i].Code))
                lastBreak = (i, inked);
            pen += letters[i].Glyph.Advance;
            if (letters[i].IsSpace)
                continue;
            if (pen > room && lastBreak.At > first)
                return EndLine(first, lastBreak.At, lastBreak.Width, lastBreak.At);
            if (pen > room && i > first)
            {
                CutsWords = true;
                return EndLine(first, i, inked, i);
            }

            inked = pen;
        }

        return EndLine(first, letters.Length, inked, letters.Length);
    }

    private int EndLine(int first, int end, float width, int next)
    {
        _lines.Add(new TextLine(first, end - first, width));
        Width = MathF.Max(Width, width);
        return next;
    }
}
