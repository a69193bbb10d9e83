namespace Quillo.Engine.Content;

/// <summary>
/// The pixels of one atlas page: premultiplied RGBA, the full picture first, then each half-sized level.
/// </summary>
public sealed record AtlasPage(int Width, int Height, IReadOnlyList<byte[]> Levels)
{
    /// <summary>A packed page has this many levels. The borders round its sprites are too thin for smaller ones.</summary>
    public const int LevelCount = 3;

    /// <summary>The same in shades of grey, as bright as the eye takes the colors for.</summary>
    public AtlasPage WithoutColors() => this with { Levels = [.. Levels.Select(WithoutColors)] };

    private static byte[] WithoutColors(byte[] pixels)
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
