using System.Numerics;
using Quillo.ContentBuild.Sprites;

namespace Quillo.ContentBuild.Atlases;

/// <summary>A drawing with its pixels.</summary>
/// <param name="Foot">Whether the pivot is the middle of the lowest visible edge.</param>
public sealed record PaintedSprite(Drawing Drawing, RenderedSprite Picture, bool Foot)
{
    public Vector2 FindPivot()
    {
        if (Foot)
            return FindFoot();
        if (Drawing.Pivot is { } pivot)
            return pivot;

        var (size, inset) = (Drawing.Size, Drawing.Inset);
        return new Vector2(inset.X + size.X - inset.Z, inset.Y + size.Y - inset.W) / 2;
    }

    /// <summary>Looks for the last row that is really solid, and for the middle of what stands on it.</summary>
    private Vector2 FindFoot()
    {
        const byte solid = 200;
        for (var y = Picture.Height - 1; y >= 0; y--)
        {
            var left = -1;
            var right = -1;
            for (var x = 0; x < Picture.Width; x++)
            {
                if (Picture.Pixels[(y * Picture.Width + x) * RenderedSprite.BytesPerPixel + 3] < solid)
                    continue;

                if (left < 0)
                    left = x;
                right = x + 1;
            }

            if (left >= 0)
                return new Vector2(Picture.X + (left + right) / 2f, Picture.Y + y + 1) / Picture.Scale;
        }

        return Drawing.Size / 2;
    }
}
