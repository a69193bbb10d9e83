using Quillo.Engine.Drawing;

namespace Quillo.Engine.Content;

/// <summary>
/// The pixels of one atlas page: premultiplied RGBA, the full picture first, then each half-sized level.
/// </summary>
public sealed record AtlasPage(int Width, int Height, IReadOnlyList<byte[]> Levels)
{
    /// <summary>A page of an atlas has this many levels, of which the file holds the first. The borders round its sprites are too thin for smaller ones.</summary>
    public const int LevelCount = 3;

    /// <summary>How many bytes of a level count. An array that has been used before may be longer.</summary>
    public int LengthOf(int level) => (Width >> level) * (Height >> level) * 4;

    /// <summary>Only what lies in a part of the page.</summary>
    /// <param name="texels">From 0 to 1, downwards.</param>
    public AtlasPage Part(in Rect texels)
    {
        var (left, top) = ((int)MathF.Round(texels.Min.X * Width), (int)MathF.Round(texels.Min.Y * Height));
        var (width, height) = ((int)MathF.Round(texels.Max.X * Width) - left, (int)MathF.Round(texels.Max.Y * Height) - top);
        var part = new byte[width * height * 4];
        for (var row = 0; row < height; row++)
            Levels[0].AsSpan((((top + row) * Width) + left) * 4, width * 4).CopyTo(part.AsSpan(row * width * 4));

        var levels = new List<byte[]> { part };
        while (levels.Count < Levels.Count && Math.Min(width, height) >> levels.Count > 0)
            levels.Add(SmallerLevels.Halve(levels[^1], width >> (levels.Count - 1), height >> (levels.Count - 1)));
        return new AtlasPage(width, height, levels);
    }

    /// <summary>The same in shades of grey, as bright as the eye takes the colors for.</summary>
    public AtlasPage WithoutColors() => this with { Levels = [.. Levels.Select((pixels, level) => WithoutColors(pixels.AsSpan(0, LengthOf(level))))] };

    private static byte[] WithoutColors(ReadOnlySpan<byte> pixels)
    {
        var grey = new byte[pixels.Length];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            grey[i] = grey[i + 1] = grey[i + 2] = (byte)(((pixels[i] * 77) + (pixels[i + 1] * 150) + (pixels[i + 2] * 29)) >> 8);
            grey[i + 3] = pixels[i + 3];
        }

        return grey;
    }
}
