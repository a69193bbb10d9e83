/*
 * An immutable rectangle whose corners are not put in order, so that an inside-out one can stand
 * for nothing, both as the start of a union and as the result of an empty intersection.
 */
using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Drawing;

/// <summary>A rectangle between its lower and its upper corner.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    /// <summary>
    /// Neutral for With: the first point added becomes both corners.
    /// </summary>
    public static Rect Nothing { get; } = new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    public Vector2 Size => Max - Min;

    public Vector2 Centre => (Min + Max) / 2;

    public static Rect FromSize(Vector2 corner, Vector2 size) => new(corner, corner + size);

    /// <summary>Where an object that stands upright lies in the world.</summary>
    public static Rect Around(Transform transform)
    {
        // Two opposite corners are enough only while the object is not turned.
        var corner = transform.Corner;
        return Nothing.With(transform.ToWorld(corner)).With(transform.ToWorld(corner + transform.Size));
    }

    public Rect Grown(float by) => new(Min - new Vector2(by), Max + new Vector2(by));

    public Rect With(Vector2 point) => new(Vector2.Min(Min, point), Vector2.Max(Max, point));

    public Rect With(in Rect other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>What both share; inside out when that is nothing.</summary>
    public Rect Within(in Rect other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>
    /// Strict, so rectangles that merely share an edge do not overlap, whereas both Contains count
    /// the edges as inside.
    /// </summary>
    public bool Overlaps(in Rect other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    public bool Contains(in Rect other) =>
        Min.X <= other.Min.X && Min.Y <= other.Min.Y && Max.X >= other.Max.X && Max.Y >= other.Max.Y;

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.X <= Max.X && point.Y <= Max.Y;
}
