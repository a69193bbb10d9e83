namespace Quillo.Engine.Text.Layout;

/// <summary>A line of a laid out text: its letters and its width in text sizes, without the spaces at its end.</summary>
internal readonly record struct TextLine(int First, int Count, float Width);
