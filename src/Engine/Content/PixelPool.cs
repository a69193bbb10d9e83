using System.Buffers;

namespace Quillo.Engine.Content;

/// <summary>
/// Arrays for unpacked pictures: new ones of their size would make the runtime clean up all of its memory again and again.
/// </summary>
internal static class PixelPool
{
    private const int LargestPage = 1 << 26;
    private const int ArraysOfASize = 16;

    private static ArrayPool<byte> _pool = Make();

    /// <summary>The array may be longer than asked for, and holds anything.</summary>
    public static byte[] Rent(int length) => _pool.Rent(length);

    public static void Return(byte[] array) => _pool.Return(array);

    /// <summary>Keeps none any longer; what is lent out may still come back.</summary>
    public static void Empty() => _pool = Make();

    private static ArrayPool<byte> Make() => ArrayPool<byte>.Create(LargestPage, ArraysOfASize);
}
