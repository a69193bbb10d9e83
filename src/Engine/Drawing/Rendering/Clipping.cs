/*
 * Moves quads into the world, cuts them to a rectangle and writes the remains as quads again.
 * Write takes four vertices at a time, Cut trims the polygon against one edge after another, and
 * Fan splits what is left into quads. Places, texels and colours are interpolated together, and
 * the tint is applied only when a corner is written. Both work buffers are reused for each quad,
 * so only the first count corners are valid.
 */
using System.Numerics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Drawing.Meshes;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>Cuts quads along the edges of an upright rectangle.</summary>
internal static class Clipping
{
    /// <summary>
    /// A convex quad has four corners, and each of the four cuts adds at most one.
    /// </summary>
    private const int MaxCorners = 8;

    /// <summary>Writes what is left of the quads and returns the number of vertices written.</summary>
    public static int Write(
        ReadOnlySpan<MeshVertex> vertices,
        Span<VertexPositionColorTexture> target,
        in Matrix3x2 world,
        in Rect clip,
        in Tint tint)
    {
        var written = 0;
        Span<Corner> polygon = stackalloc Corner[MaxCorners];
        Span<Corner> spare = stackalloc Corner[MaxCorners];
        for (var i = 0; i < vertices.Length; i += 4)
        {
            polygon[0] = Place(vertices[i], world);
            polygon[1] = Place(vertices[i + 1], world);
            // Mesh quads are stored in a zigzag; swapping the last two makes the corners run
            // around the outline, as cutting needs.
            polygon[2] = Place(vertices[i + 3], world);
            polygon[3] = Place(vertices[i + 2], world);
            var count = Cut(polygon, spare, 4, clip);
            written += Fan(polygon[..count], target[written..], tint);
        }

        return written;
    }

    private static Corner Place(in MeshVertex vertex, in Matrix3x2 world) =>
        new(Vector2.Transform(vertex.Place, world), vertex.Texel, vertex.Color.ToVector4());

    private static int Cut(Span<Corner> polygon, Span<Corner> spare, int count, in Rect clip)
    {
        // The buffers swap roles at each cut, and after four the result is back in polygon, where
        // Write reads it. For the upper edges both direction and edge are negated, so inside is a
        // depth of 0 or more for all.
        count = CutEdge(polygon, spare, count, new Vector2(1, 0), clip.Min.X);
        count = CutEdge(spare, polygon, count, new Vector2(-1, 0), -clip.Max.X);
        count = CutEdge(polygon, spare, count, new Vector2(0, 1), clip.Min.Y);
        return CutEdge(spare, polygon, count, new Vector2(0, -1), -clip.Max.Y);
    }

    private static int CutEdge(ReadOnlySpan<Corner> from, Span<Corner> to, int count, Vector2 inwards, float edge)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref readonly var one = ref from[i];
            ref readonly var next = ref from[(i + 1) % count];
            var depth = Vector2.Dot(one.Place, inwards) - edge;
            var nextDepth = Vector2.Dot(next.Place, inwards) - edge;
            if (depth >= 0)
                to[kept++] = one;
            // The ends lie on different sides, so the divisor is not zero. From x 8 to 12 with a
            // right edge at 10, the depths are 2 and -2, and the new corner lies at 0.5.
            if (depth >= 0 != nextDepth >= 0)
                to[kept++] = Corner.Between(one, next, depth / (depth - nextDepth));
        }

        return kept;
    }

    /// <summary>Covers a polygon with quads that share its first corner.</summary>
    private static int Fan(ReadOnlySpan<Corner> polygon, Span<VertexPositionColorTexture> target, in Tint tint)
    {
        var written = 0;
        // Each quad covers two triangles, written in zigzag order again. Five corners give 0, 1,
        // 3, 2 and then 0, 3, 4, 4, where the doubled corner leaves one triangle; eight give three
        // quads. Fewer than three corners give none, and a quad that no longer fits the target is
        // left out.
        for (var i = 1; i + 1 < polygon.Length && written + 4 <= target.Length; i += 2)
        {
            var last = Math.Min(i + 2, polygon.Length - 1);
            target[written++] = polygon[0].ToVertex(tint);
            target[written++] = polygon[i].ToVertex(tint);
            target[written++] = polygon[last].ToVertex(tint);
            target[written++] = polygon[i + 1].ToVertex(tint);
        }

        return written;
    }

    private readonly record struct Corner(Vector2 Place, Vector2 Texel, Microsoft.Xna.Framework.Vector4 Color)
    {
        public static Corner Between(in Corner one, in Corner other, float part) => new(
            Vector2.Lerp(one.Place, other.Place, part),
            Vector2.Lerp(one.Texel, other.Texel, part),
            Microsoft.Xna.Framework.Vector4.Lerp(one.Color, other.Color, part));

        public VertexPositionColorTexture ToVertex(in Tint tint) => new(
            new Microsoft.Xna.Framework.Vector3(Place.X, Place.Y, 0),
            tint.Apply(new Color(Color)),
            new Microsoft.Xna.Framework.Vector2(Texel.X, Texel.Y));
    }
}
