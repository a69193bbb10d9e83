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

    private bool _marksPhrases;

    public float Width { get; private set; }

    /// <summary>Whether a word was longer than its line, or the end of the text had to go.</summary>
    public bool IsCut { get; private set; }

    /// <summary>Whether a line ends within a phrase, for want of room.</summary>
    public bool IsPhraseCut { get; private set; }

    /// <summary>The sign for what was left out.</summary>
    public FontGlyph Ellipsis { get; private set; }

    public void Read(ReadOnlySpan<char> text, bool hasTags, FontChain fonts)
    {
        _reader.Read(text, hasTags, fonts, _letters);
        Ellipsis = fonts.Find('…');
        _marksPhrases = text.Contains((char)LineBreaks.PhraseEnd);
        var letters = CollectionsMarshal.AsSpan(_letters);
        for (var i = 0; i + 1 < letters.Length; i++)
        {
            if (fonts.Kerning(letters[i].Code, letters[i + 1].Code) is not 0 and var kerning)
                letters[i] = letters[i] with { Advance = letters[i].Advance + kerning };
        }
    }

    /// <param name="room">The longest line.</param>
    /// <param name="wraps">Whether longer ones go on in the next.</param>
    /// <param name="mostLines">What lies beyond is left out; 0 for no end.</param>
    public void Break(float room, bool wraps, int mostLines)
    {
        _lines.Clear();
        Width = 0;
        IsCut = IsPhraseCut = false;
        for (var next = 0; next < _letters.Count && (mostLines == 0 || _lines.Count < mostLines);)
        {
            var line = TakeLine(next, wraps ? room : float.PositiveInfinity, out next);
            var endIsMissing = _lines.Count + 1 == mostLines && next < _letters.Count;
            if (endIsMissing || (mostLines > 0 && line.Width > room))
                line = Shorten(line, room);
            _lines.Add(line);
            Width = MathF.Max(Width, line.Width);
        }
    }

    private TextLine TakeLine(int first, float room, out int next)
    {
        var letters = Letters;
        var pen = 0f;
        var width = 0f;
        var (lastBreak, widthThere) = (first, 0f);
        var (lastInPhrase, widthInPhrase) = (first, 0f);
        var (lastInWord, widthInWord) = (first, 0f);
        for (var i = first; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Code == LineBreaks.Newline)
            {
                next = i + 1;
                return new TextLine(first, i - first, width, false);
            }

            if (i > first && LineBreaks.IsAllowed(letters[i - 1].Code, letter.Code))
            {
                if (_marksPhrases && LineBreaks.IsInPhrase(letters[i - 1].Code, letter.Code))
                    (lastInPhrase, widthInPhrase) = (i, width);
                else
                    (lastBreak, widthThere) = (i, width);
            }

            if (!LineBreaks.IsNeverFirst(letter.Code))
                (lastInWord, widthInWord) = (i, width);
            pen += letter.Advance;
            if (letter.IsSpace)
                continue;
            var end = pen - Overhang(letter);
            if (end > room && i > first)
            {
                if (lastBreak == first && lastInPhrase > first)
                {
                    IsPhraseCut = true;
                    (lastBreak, widthThere) = (lastInPhrase, widthInPhrase);
                }

                if (lastBreak == first)
                {
                    IsCut = true;
                    (lastBreak, widthThere) = lastInWord == first ? (i, width) : (lastInWord, widthInWord);
                }

                next = lastBreak;
                return new TextLine(first, lastBreak - first, widthThere, false);
            }

            width = end;
        }

        next = letters.Length;
        return new TextLine(first, letters.Length - first, width, false);
    }

    private TextLine Shorten(in TextLine line, float room)
    {
        IsCut = true;
        var letters = Letters;
        var count = line.Count;
        var width = 0f;
        for (var i = 0; i < count; i++)
            width += letters[line.First + i].Advance;
        while (count > 0 && (width + Ellipsis.Advance > room || letters[line.First + count - 1].IsSpace))
            width -= letters[line.First + --count].Advance;
        return new TextLine(line.First, count, width + Ellipsis.Advance, true);
    }

    /// <summary>The empty half of a full-width sign does not count at the end of a line, or centred lines would lean.</summary>
    private static float Overhang(in Letter letter)
    {
        const float Usual = 0.12f;
        return letter.Glyph.Blank > 2 * Usual ? letter.Glyph.Blank - Usual : 0;
    }
}
