using System.Numerics;

namespace Quillo.Engine.Drawing;

/// <summary>Areas that are no rectangle, by their corners.</summary>
public static class Polygon
{
    public static bool Contains(ReadOnlySpan<Vector2> corners, Vector2 point)
    {
        // A ray from the point leaves the area as often as it enters it, but for once when it begins inside.
        var isInside = false;
        for (int i = 0, before = corners.Length - 1; i < corners.Length; before = i++)
        {
            var (one, other) = (corners[i], corners[before]);
            if ((one.Y > point.Y) != (other.Y > point.Y)
                && point.X < ((other.X - one.X) * (point.Y - one.Y) / (other.Y - one.Y)) + one.X)
                isInside = !isInside;
        }

        return isInside;
    }
}
