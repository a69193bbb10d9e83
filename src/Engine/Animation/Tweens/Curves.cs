using System.Numerics;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>Curves as rows of points, close enough to look smooth.</summary>
public static class Curves
{
    private const int StepsBetweenPoints = 10;

    /// <summary>The point of the curve that leaves one point towards a second and arrives at a third.</summary>
    public static Vector2 Bend(Vector2 from, Vector2 towards, Vector2 to, float part) =>
        Vector2.Lerp(Vector2.Lerp(from, towards, part), Vector2.Lerp(towards, to, part), part);

    /// <summary>A throw from one point to another that rises by a height above the straight line.</summary>
    public static Vector2[] Arc(Vector2 from, Vector2 to, float height)
    {
        var top = ((from + to) / 2) + new Vector2(0, 2 * height);
        var points = new Vector2[(2 * StepsBetweenPoints) + 1];
        for (var i = 0; i < points.Length; i++)
            points[i] = Bend(from, top, to, i / (points.Length - 1f));
        return points;
    }

    /// <summary>A smooth way through all points.</summary>
    public static Vector2[] Through(ReadOnlySpan<Vector2> points)
    {
        if (points.Length < 2)
            throw new ArgumentException("A way needs two points.", nameof(points));
        var smooth = new Vector2[((points.Length - 1) * StepsBetweenPoints) + 1];
        for (var i = 0; i < smooth.Length - 1; i++)
        {
            var at = i / StepsBetweenPoints;
            var before = points[Math.Max(at - 1, 0)];
            var after = points[Math.Min(at + 2, points.Length - 1)];
            smooth[i] = Between(before, points[at], points[at + 1], after, i % StepsBetweenPoints / (float)StepsBetweenPoints);
        }

        smooth[^1] = points[^1];
        return smooth;
    }

    /// <summary>Catmull-Rom: the direction at each point is that from the one before to the one after.</summary>
    private static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float part)
    {
        var squared = part * part;
        return 0.5f * ((2 * from)
            + ((to - before) * part)
            + (((2 * before) - (5 * from) + (4 * to) - after) * squared)
            + (((3 * from) - before - (3 * to) + after) * squared * part));
    }
}
