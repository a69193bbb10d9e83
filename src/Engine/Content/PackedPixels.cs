/*
 * Stores pixels as a row of bands, each a four-byte length followed by zlib data. Neither the size
 * nor the number of bands is written, so Read and Skip must be given the pixel and row lengths
 * that Write worked with, and a change to BandLength makes packed files unreadable. Read takes the
 * bands from the stream one after another, then unpacks them in parallel into one array.
 */
using System.IO.Compression;
using System.Numerics;

namespace Quillo.Engine.Content;

/// <summary>
/// Pixels packed in separate bands of rows, so that all processor cores can unpack them at once. Each row is kept as what
/// differs from the one above, which takes a quarter less room.
/// </summary>
internal static class PackedPixels
{
    private const int BandLength = 1 << 21;

    /// <param name="writer">The target.</param>
    /// <param name="pixels">All rows.</param>
    /// <param name="rowLength">In bytes.</param>
    public static void Write(BinaryWriter writer, byte[] pixels, int rowLength)
    {
        // Chunk copies each band, so Compress may change it without touching the caller's pixels.
        // AsOrdered keeps the bands in the order in which Read places them.
        foreach (var band in pixels.Chunk(LengthOfBand(rowLength)).AsParallel().AsOrdered().Select(band => Compress(band, rowLength)))
        {
            writer.Write(band.Length);
            writer.Write(band);
        }
    }

    /// <summary>The array comes from the pool and may be longer than the pixels.</summary>
    public static byte[] Read(BinaryReader reader, int length, int rowLength)
    {
        var bandLength = LengthOfBand(rowLength);
        var pixels = PixelPool.Rent(length);
        var bands = new ArraySegment<byte>[CountBands(length, rowLength)];
        try
        {
            for (var i = 0; i < bands.Length; i++)
                bands[i] = ReadBand(reader);

            Parallel.For(0, bands.Length, i =>
            {
                var start = i * bandLength;
                Unpack(bands[i], pixels.AsSpan(start, Math.Min(bandLength, length - start)), rowLength);
            });
            return pixels;
        }
        finally
        {
            // Bands go back to the pool even when unpacking fails; those not yet read have no
            // array.
            foreach (var band in bands)
            {
                if (band.Array is { } array)
                    PixelPool.Return(array);
            }
        }
    }

    public static void Skip(BinaryReader reader, int length, int rowLength)
    {
        for (var bands = CountBands(length, rowLength); bands > 0; bands--)
            reader.BaseStream.Seek(reader.ReadInt32(), SeekOrigin.Current);
    }

    /// <summary>
    /// Only whole rows go into a band: rows of 3000 bytes give 699 rows, or 2,097,000 bytes. A row
    /// longer than BandLength gets a band to itself.
    /// </summary>
    private static int LengthOfBand(int rowLength) => Math.Max(1, BandLength / rowLength) * rowLength;

    private static int CountBands(int length, int rowLength) => (length + LengthOfBand(rowLength) - 1) / LengthOfBand(rowLength);

    private static ArraySegment<byte> ReadBand(BinaryReader reader)
    {
        var length = reader.ReadInt32();
        var band = PixelPool.Rent(length);
        reader.BaseStream.ReadExactly(band, 0, length);
        return new ArraySegment<byte>(band, 0, length);
    }

    private static byte[] Compress(byte[] band, int rowLength)
    {
        // Goes backwards so that the row above still holds its own values. Bytes wrap: 5 less 10
        // is kept as 251, and adding 10 gives 5 again. The band's first row stays whole, so no
        // band needs another.
        for (var i = band.Length - 1; i >= rowLength; i--)
            band[i] -= band[i - rowLength];

        using var packed = new MemoryStream();
        using (var target = new ZLibStream(packed, CompressionLevel.Optimal))
            target.Write(band);
        return packed.ToArray();
    }

    private static void Unpack(ArraySegment<byte> band, Span<byte> rows, int rowLength)
    {
        using var unpacked = new ZLibStream(new MemoryStream(band.Array!, 0, band.Count, writable: false), CompressionMode.Decompress);
        unpacked.ReadExactly(rows);
        // Goes downwards, since each row needs the finished one above it.
        for (var row = rowLength; row < rows.Length; row += rowLength)
            Add(rows.Slice(row - rowLength, rowLength), rows.Slice(row, rowLength));
    }

    private static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        var i = 0;
        for (; i <= row.Length - Vector<byte>.Count; i += Vector<byte>.Count)
            (new Vector<byte>(above[i..]) + new Vector<byte>(row[i..])).CopyTo(row[i..]);
        for (; i < row.Length; i++)
            row[i] += above[i];
    }
}
