namespace Quillo.Game.UI.Windows;

/// <summary>What the registry knows of a window that is opened by name.</summary>
public readonly record struct WindowInfo(UIWindowType WindowType, UIWindowLayer WindowLayer);
