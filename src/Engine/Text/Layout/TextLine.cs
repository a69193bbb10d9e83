namespace Quillo.Engine.Text.Layout;

/// <summary>A line of a text.</summary>
/// <param name="First">Its first letter.</param>
/// <param name="Count">How many it has.</param>
/// <param name="Width">In text sizes, without the blank at its end.</param>
/// <param name="IsShortened">Whether three points stand for what did not fit.</param>
internal readonly record struct TextLine(int First, int Count, float Width, bool IsShortened);
