namespace Quillo.Engine.Animation;

/// <summary>A moment of a clip at which an operation is called.</summary>
/// <param name="Time">Seconds from the start.</param>
/// <param name="Call">The operation's name.</param>
/// <param name="Text">What it is told.</param>
public sealed record ClipMark(float Time, string Call, string Text);
