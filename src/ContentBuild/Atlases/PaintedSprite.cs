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

    /// <summary>Looks for the last row that is solid enough to stand on.</summary>
    private Vector2 FindFoot()
    {
        const byte solid = 200;
        var rowLength = Picture.Width * RenderedSprite.BytesPerPixel;
        var lowest = Picture.Pixels.Length - 1;
        while (lowest > 0 && Picture.Pixels[lowest] < solid)
            lowest -= RenderedSprite.BytesPerPixel;
        return new Vector2(Drawing.Size.X / 2, (Picture.Y + lowest / rowLength + 1) / Picture.Scale.Y);
    }
}
