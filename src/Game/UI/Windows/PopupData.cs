namespace Quillo.Game.UI.Windows;

/// <summary>A prompt that waits for its turn at home.</summary>
/// <param name="Type">What it asks.</param>
/// <param name="Level">The level from which it is shown.</param>
/// <param name="Priority">Which one comes first.</param>
public readonly record struct PopupData(PopupType Type, uint Level, int Priority);
