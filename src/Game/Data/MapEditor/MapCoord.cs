namespace Quillo.Game.Data.MapEditor;

/// <summary>A point on a restaurant's map.</summary>
public readonly record struct MapCoord(float CoordX, float CoordY);
