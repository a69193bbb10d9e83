namespace Quillo.Engine.Layout;

/// <summary>Places children below each other, from the top.</summary>
public sealed class Column() : LineLayout(along: 1);
