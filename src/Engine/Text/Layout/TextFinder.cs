using System.Numerics;
using Quillo.Engine.Text.Fonts;

namespace Quillo.Engine.Text.Layout;

/// <summary>Knows where each letter of a text stands. Places are in the middle of the lines' height.</summary>
internal readonly struct TextFinder(TextLayout layout, TextPlace place)
{
    /// <summary>Where a letter begins; the end of the text for the number of its letters.</summary>
    public Vector2 PlaceOf(int letter)
    {
        var lines = layout.Lines;
        var index = 0;
        while (index + 1 < lines.Length && lines[index + 1].First <= letter)
            index++;
        var line = lines.Length > 0 ? lines[index] : default;
        if (letter > line.First + line.Count)
            return Start(new TextLine(letter, 0, 0, false), index + 1);

        var pen = Start(line, index);
        foreach (ref readonly var passed in layout.Letters[line.First..letter])
            pen.X += passed.Advance * place.Size;
        return pen;
    }

    /// <summary>The letter at a point, or -1.</summary>
    public int LetterAt(Vector2 point)
    {
        var nearest = NearestTo(point, 1);
        var lines = layout.Lines;
        for (var i = 0; i < lines.Length; i++)
        {
            var isInLine = MathF.Abs(Start(lines[i], i).Y - point.Y) <= place.LineStep * place.Size / 2;
            if (isInLine && nearest < lines[i].First + lines[i].Count && PlaceOf(nearest).X <= point.X)
                return nearest;
        }

        return -1;
    }

    /// <summary>Between which letters a click means to write.</summary>
    /// <param name="point">Where it was.</param>
    /// <param name="part">The part of a letter that must lie left of it.</param>
    public int NearestTo(Vector2 point, float part = 0.5f)
    {
        var lines = layout.Lines;
        if (lines.Length == 0)
            return 0;
        var index = 0;
        while (index + 1 < lines.Length && Start(lines[index], index).Y - (place.LineStep * place.Size / 2) > point.Y)
            index++;

        var line = lines[index];
        var pen = Start(line, index).X;
        for (var i = line.First; i < line.First + line.Count; i++)
        {
            var advance = layout.Letters[i].Advance * place.Size;
            if (pen + (advance * part) > point.X)
                return i;
            pen += advance;
        }

        return line.First + line.Count;
    }

    private Vector2 Start(in TextLine line, int index) =>
        place.Start(line, index, Math.Max(1, layout.Lines.Length)) + new Vector2(0, FontLibrary.CapitalHeight * place.Size / 2);
}
