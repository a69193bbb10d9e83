namespace Quillo.Engine.Layout;

/// <summary>Places children side by side, from the left.</summary>
public sealed class Row() : LineLayout(along: 0);
