using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text.Fonts;

namespace Quillo.Engine.Text.Layout;

/// <summary>Where the lines of a text stand in a rectangle.</summary>
/// <param name="Box">The rectangle.</param>
/// <param name="Part">How much of the free room lies left of and below the text.</param>
/// <param name="Size">The text size.</param>
/// <param name="LineStep">From one line to the next, in text sizes.</param>
internal readonly record struct TextPlace(Rect Box, Vector2 Part, float Size, float LineStep)
{
    /// <summary>Where the pen begins a line. Capital letters stand in the middle of the line's height.</summary>
    public Vector2 Start(in TextLine line, int index, int count)
    {
        var step = LineStep * Size;
        var free = Box.Size - new Vector2(line.Width * Size, count * step);
        var top = Box.Max.Y - (free.Y * (1 - Part.Y));
        var baseline = top - ((index + 0.5f) * step) - (FontLibrary.CapitalHeight * Size / 2);
        return new Vector2(Box.Min.X + (free.X * Part.X), baseline);
    }
}
