using System.Runtime.InteropServices;

namespace Quillo.Engine.Content;

/// <summary>The half-sized levels of a page: to make them takes less time than to unpack them would.</summary>
internal static class SmallerLevels
{
    /// <summary>Two of a pixel's four channels, with room to add up.</summary>
    private const uint EveryOther = 0x00FF00FF;

    private const uint Half = 0x00020002;

    /// <summary>Each new pixel is the mean of four. The array comes from the pool.</summary>
    public static byte[] Halve(byte[] pixels, int width, int height)
    {
        var (newWidth, newHeight) = (width / 2, height / 2);
        var result = PixelPool.Rent(newWidth * newHeight * 4);
        Parallel.For(0, newHeight, y =>
        {
            var source = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan(2 * y * width * 4, 2 * width * 4));
            var target = MemoryMarshal.Cast<byte, uint>(result.AsSpan(y * newWidth * 4, newWidth * 4));
            for (var x = 0; x < target.Length; x++)
                target[x] = Mean(source[2 * x], source[(2 * x) + 1], source[(2 * x) + width], source[(2 * x) + width + 1]);
        });
        return result;
    }

    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        var even = (a & EveryOther) + (b & EveryOther) + (c & EveryOther) + (d & EveryOther) + Half;
        var odd = ((a >> 8) & EveryOther) + ((b >> 8) & EveryOther) + ((c >> 8) & EveryOther) + ((d >> 8) & EveryOther) + Half;
        return ((even >> 2) & EveryOther) | (((odd >> 2) & EveryOther) << 8);
    }
}
