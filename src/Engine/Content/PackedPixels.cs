using System.IO.Compression;

namespace Quillo.Engine.Content;

/// <summary>Pixels packed in separate bands, so that all processor cores can unpack them at once.</summary>
internal static class PackedPixels
{
    private const int BandLength = 1 << 21;

    public static void Write(BinaryWriter writer, byte[] pixels)
    {
        writer.Write(pixels.Length);
        foreach (var band in pixels.Chunk(BandLength).AsParallel().AsOrdered().Select(Compress))
        {
            writer.Write(band.Length);
            writer.Write(band);
        }
    }

    public static byte[] Read(BinaryReader reader)
    {
        var pixels = GC.AllocateUninitializedArray<byte>(reader.ReadInt32());
        var bands = new byte[CountBands(pixels.Length)][];
        for (var i = 0; i < bands.Length; i++)
            bands[i] = reader.ReadBytes(reader.ReadInt32());

        Parallel.For(0, bands.Length, i =>
        {
            var start = i * BandLength;
            using var unpacked = new ZLibStream(new MemoryStream(bands[i], writable: false), CompressionMode.Decompress);
            unpacked.ReadExactly(pixels.AsSpan(start, Math.Min(BandLength, pixels.Length - start)));
        });
        return pixels;
    }

    public static void Skip(BinaryReader reader)
    {
        for (var bands = CountBands(reader.ReadInt32()); bands > 0; bands--)
            reader.BaseStream.Seek(reader.ReadInt32(), SeekOrigin.Current);
    }

    private static int CountBands(int length) => (length + BandLength - 1) / BandLength;

    private static byte[] Compress(byte[] band)
    {
        using var packed = new MemoryStream();
        using (var target = new ZLibStream(packed, CompressionLevel.Optimal))
            target.Write(band);
        return packed.ToArray();
    }
}
