using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Data.MapEditor;

/// <summary>A rectangle on a restaurant's map, given by two opposite corners in any order.</summary>
public readonly record struct MapRegion(float X, float Y, float X1, float Y1)
{
    public Vector2 GetMin() => Vector2.Min(new Vector2(X, Y), new Vector2(X1, Y1));

    public Vector2 GetMax() => Vector2.Max(new Vector2(X, Y), new Vector2(X1, Y1));

    public Vector2 GetCenter() => (GetMin() + GetMax()) / 2;

    public Vector2 GetSize() => GetMax() - GetMin();

    /// <summary>A rectangle of the same size that begins in the middle of this one, as the editor's tools expect.</summary>
    public Rect GetRect() => Rect.FromSize(GetCenter(), GetSize());

    /// <summary>The rectangle moved by so much.</summary>
    public MapRegion DoOffset(float dx, float dy) => new(X + dx, Y + dy, X1 + dx, Y1 + dy);

    /// <summary>The border belongs to the rectangle.</summary>
    public bool Contains(float x, float y)
    {
        var (min, max) = (GetMin(), GetMax());
        return x >= min.X && x <= max.X && y >= min.Y && y <= max.Y;
    }
}
