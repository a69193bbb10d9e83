/*
 * Adds the quads of one sprite to a mesh, with places that count upwards and texels that count
 * downwards. Add crops a sprite without slice borders to its fill; one with borders gets a smaller
 * place instead, which a grid of up to nine quads then covers. AddPie lays a fan of triangles
 * around the centre. The place given is meant for the sprite without its insets, so Body and
 * AddSliced start from a corner moved outwards by them.
 */
using Microsoft.Xna.Framework;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing.Meshes;

/// <summary>Turns sprites into quads.</summary>
internal static class SpriteMesh
{
    /// <summary>Draws a sprite so that its visible body fills a place; shadow margins fall outside.</summary>
    public static void Add(QuadMesh mesh, Sprite sprite, in Rect place, FillMode mode, float fill)
    {
        if (sprite.Slice.IsEmpty)
            AddWhole(mesh, sprite, place, mode, fill);
        else
            AddSliced(mesh, sprite, Shrink(place, sprite, mode, fill));
    }

    /// <summary>Draws the part of a sprite that a clock's hand has passed.</summary>
    public static void AddPie(QuadMesh mesh, Sprite sprite, in Rect place, float fill)
    {
        const int Steps = 32;
        var (body, _) = Body(sprite, place);
        // At least one step, so a fill of 0 still adds a quad, though one without area. A fill of
        // 0.5 takes 16 steps.
        var steps = Math.Max(1, (int)MathF.Ceiling(fill * Steps));
        var centre = Corner(sprite, body, new Vector2(0.5f));
        for (var i = 0; i < steps; i++)
        {
            var from = Corner(sprite, body, Edge(fill * i / steps));
            var to = Corner(sprite, body, Edge(fill * (i + 1) / steps));
            var quad = mesh.Add(sprite.Page);
            quad[0] = centre;
            quad[1] = from;
            quad[2] = to;
            // The last corner is doubled, which folds the quad into the triangle of centre, from
            // and to.
            quad[3] = to;
        }
    }

    private static Vector2 Edge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        // Stretches the unit direction until its longer part is 0.5, so the point lies on the
        // square's border. Turn 0 gives (0.5, 1), the top; 0.125 gives (1, 1), so turns run
        // clockwise.
        var reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(0.5f + (sin * reach), 0.5f + (cos * reach));
    }

    private static MeshVertex Corner(Sprite sprite, in Rect body, Vector2 part)
    {
        // Texel rows run downwards, hence 1 - Y: the lower edge of the body takes the largest
        // texel Y.
        var texel = sprite.Texels.Min + (sprite.Texels.Size * new Vector2(part.X, 1 - part.Y));
        return new MeshVertex(body.Min + (body.Size * part), texel, Color.White);
    }

    private static (Rect Body, Vector2 Scale) Body(Sprite sprite, in Rect place)
    {
        var scale = place.Size / sprite.BodySize;
        var origin = place.Min - (new Vector2(sprite.Inset.Left, sprite.Inset.Bottom) * scale);
        return (new Rect(origin + (sprite.Body.Min * scale), origin + (sprite.Body.Max * scale)), scale);
    }

    private static void AddWhole(QuadMesh mesh, Sprite sprite, in Rect place, FillMode mode, float fill)
    {
        var (body, _) = Body(sprite, place);
        var texels = sprite.Texels;
        if (fill < 1)
        {
            // Place and texels are cut by the same part, so the picture is cropped, not squashed.
            // The lower left corner stays: texels from 0.2 to 0.6 at a fill of 0.25 upwards become
            // 0.5 to 0.6.
            var part = mode == FillMode.BottomToTop ? new Vector2(1, fill) : new Vector2(fill, 1);
            body = new Rect(body.Min, body.Min + (body.Size * part));
            texels = new Rect(
                new Vector2(texels.Min.X, texels.Max.Y - (texels.Size.Y * part.Y)),
                new Vector2(texels.Min.X + (texels.Size.X * part.X), texels.Max.Y));
        }

        mesh.Add(sprite.Page, body, texels, Color.White);
    }

    private static Rect Shrink(in Rect place, Sprite sprite, FillMode mode, float fill)
    {
        if (fill >= 1)
            return place;
        var inset = sprite.Inset;
        // The borders without the insets, which AddSliced adds again. Borders of 20 with insets of
        // 4 in sum keep 16, even when the fill asks for 10, so the ends are not squeezed by a low
        // fill.
        var least = new Vector2(
            sprite.Slice.Left + sprite.Slice.Right - inset.Left - inset.Right,
            sprite.Slice.Top + sprite.Slice.Bottom - inset.Top - inset.Bottom);
        var size = mode == FillMode.BottomToTop
            ? new Vector2(place.Size.X, MathF.Max(least.Y, place.Size.Y * fill))
            : new Vector2(MathF.Max(least.X, place.Size.X * fill), place.Size.Y);
        return Rect.FromSize(place.Min, size);
    }

    private static void AddSliced(QuadMesh mesh, Sprite sprite, in Rect place)
    {
        var inset = sprite.Inset;
        var whole = new Rect(
            place.Min - new Vector2(inset.Left, inset.Bottom),
            place.Max + new Vector2(inset.Right, inset.Top));

        // A picture smaller than its borders shrinks them alike.
        var slice = sprite.Slice;
        // Borders of 20 in a width of 10 give 0.5. The inner Max avoids a division by zero when a
        // direction has no borders.
        var squeeze = MathF.Min(1, MathF.Min(
            whole.Size.X / MathF.Max(1, slice.Left + slice.Right),
            whole.Size.Y / MathF.Max(1, slice.Top + slice.Bottom)));
        Span<float> x = [whole.Min.X, whole.Min.X + (slice.Left * squeeze), whole.Max.X - (slice.Right * squeeze), whole.Max.X];
        // From top to bottom, unlike x, so that each row matches its row in v.
        Span<float> y = [whole.Max.Y, whole.Max.Y - (slice.Top * squeeze), whole.Min.Y + (slice.Bottom * squeeze), whole.Min.Y];

        var texels = sprite.Texels;
        var perUnit = texels.Size / sprite.Size;
        Span<float> u = [texels.Min.X, texels.Min.X + (slice.Left * perUnit.X), texels.Max.X - (slice.Right * perUnit.X), texels.Max.X];
        Span<float> v = [texels.Min.Y, texels.Min.Y + (slice.Top * perUnit.Y), texels.Max.Y - (slice.Bottom * perUnit.Y), texels.Max.Y];

        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                // Skips cells without area, such as a border of 0 or the middle when the borders
                // fill everything.
                if (x[column + 1] - x[column] <= 0 || y[row] - y[row + 1] <= 0)
                    continue;
                mesh.Add(
                    sprite.Page,
                    new Rect(new Vector2(x[column], y[row + 1]), new Vector2(x[column + 1], y[row])),
                    new Rect(new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1])),
                    Color.White);
            }
        }
    }
}
