using System.Numerics;

namespace Quillo.Game.Data.MapEditor;

/// <summary>A rectangle on a restaurant's map, given by two opposite corners in any order.</summary>
public readonly record struct MapRegion(float X, float Y, float X1, float Y1)
{
    public Vector2 Min => Vector2.Min(new Vector2(X, Y), new Vector2(X1, Y1));

    public Vector2 Max => Vector2.Max(new Vector2(X, Y), new Vector2(X1, Y1));

    public Vector2 Center => (Min + Max) / 2;

    public Vector2 Size => Max - Min;

    /// <summary>The border belongs to the rectangle.</summary>
    public bool Contains(float x, float y) => x >= Min.X && x <= Max.X && y >= Min.Y && y <= Max.Y;
}
