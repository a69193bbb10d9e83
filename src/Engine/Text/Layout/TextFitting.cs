using System.Numerics;

namespace Quillo.Engine.Text.Layout;

/// <summary>Finds the size at which a text fits its place.</summary>
/// <param name="Room">The place; a side of 0 has no end.</param>
/// <param name="Size">The size that the text should have.</param>
/// <param name="LeastSize">How small it may become instead; 0 when it must keep its size.</param>
/// <param name="LineStep">From one line to the next, in text sizes.</param>
/// <param name="Wraps">Whether it may go on in another line.</param>
/// <param name="MostLines">How many there may be; 0 for any number.</param>
/// <param name="IsEven">Whether its lines should be about as long as each other, instead of leaving a word alone in the last.</param>
internal readonly record struct TextFitting(
    Vector2 Room, float Size, float LeastSize, float LineStep, bool Wraps, int MostLines, bool IsEven)
{
    private const int EveningSteps = 6;

    /// <summary>A text that was given exactly its own size must not shrink because of a rounded digit.</summary>
    private const float Slack = 0.5f;

    /// <summary>Breaks the text into lines and returns the size that they fit at.</summary>
    /// <param name="layout">The text.</param>
    /// <param name="preferredSize">Its width on lines of its own, and its height at the width that there is.</param>
    public float Apply(TextLayout layout, out Vector2 preferredSize)
    {
        layout.Break(float.PositiveInfinity, wraps: false, mostLines: 0);
        var width = layout.Width;
        var size = Size;
        var fits = TryBreak(layout, size);
        preferredSize = new Vector2(width, layout.Lines.Length * LineStep) * size;
        while (!fits && size > LeastSize)
        {
            size = MathF.Max(LeastSize, size - 1);
            fits = TryBreak(layout, size);
        }

        if (IsEven && Wraps && !layout.IsCut && layout.Lines.Length > 1)
            MakeEven(layout);
        return size;
    }

    /// <summary>Looks for the narrowest place that takes no more lines.</summary>
    private static void MakeEven(TextLayout layout)
    {
        var lines = layout.Lines.Length;
        var cutsPhrases = layout.IsPhraseCut;
        var enough = layout.Width;
        var tooNarrow = enough / 2;
        for (var step = 0; step < EveningSteps; step++)
        {
            var between = (enough + tooNarrow) / 2;
            layout.Break(between, wraps: true, mostLines: 0);
            if (layout.IsCut || layout.Lines.Length > lines || (layout.IsPhraseCut && !cutsPhrases))
                tooNarrow = between;
            else
                enough = between;
        }

        layout.Break(enough, wraps: true, mostLines: 0);
    }

    private bool TryBreak(TextLayout layout, float size)
    {
        var width = Length(Room.X) / size;
        layout.Break(width, Wraps, MostLines);
        if (LeastSize <= 0)
            return true;
        var height = ((layout.Lines.Length - 1) * LineStep) + 1;
        return !layout.IsCut && layout.Width <= width && height <= Length(Room.Y) / size;
    }

    private static float Length(float side) => side > 0 ? side + Slack : float.PositiveInfinity;
}
