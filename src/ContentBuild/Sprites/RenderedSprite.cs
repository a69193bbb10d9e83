using System.Numerics;

namespace Quillo.ContentBuild.Sprites;

/// <summary>The visible part of a drawing as premultiplied RGBA pixels.</summary>
/// <param name="X">Left edge of this part in the whole picture.</param>
/// <param name="Y">Top edge of this part in the whole picture.</param>
/// <param name="Scale">Pixels for each canvas unit, across and down.</param>
public sealed record RenderedSprite(int X, int Y, int Width, int Height, Vector2 Scale, byte[] Pixels)
{
    public const int BytesPerPixel = 4;
}
