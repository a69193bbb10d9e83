using System.Buffers.Binary;

namespace Quillo.Engine.Audio;

/// <summary>
/// Reads how long an Ogg Vorbis file plays from its first and last page alone, since a game without sound asks for
/// little else.
/// </summary>
internal static class OggLength
{
    private const int LargestPage = 65307;

    /// <summary>Where the sample rate stands in the first page, behind its own header.</summary>
    private const int SampleRateAt = 40;

    public static float ReadSeconds(Stream file)
    {
        Span<byte> head = stackalloc byte[SampleRateAt + sizeof(int)];
        if (file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) < head.Length || !head[29..35].SequenceEqual("vorbis"u8))
            throw new InvalidDataException("This is not an Ogg Vorbis file.");

        var tail = new byte[Math.Min(file.Length, LargestPage)];
        file.Seek(-tail.Length, SeekOrigin.End);
        file.ReadExactly(tail);
        var lastPage = tail.AsSpan().LastIndexOf("OggS"u8);
        if (lastPage < 0 || lastPage + 14 > tail.Length)
            throw new InvalidDataException("This Ogg Vorbis file breaks off.");
        var samples = BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(lastPage + 6));
        return (float)samples / BinaryPrimitives.ReadInt32LittleEndian(head[SampleRateAt..]);
    }
}
