using System.Runtime.InteropServices;
using NVorbis;

namespace Quillo.Engine.Audio;

/// <summary>
/// Reads an Ogg Vorbis file piece by piece as 16 bit samples. Every fault of the file comes out as an
/// <see cref="InvalidDataException"/>.
/// </summary>
public sealed class VorbisDecoder : IDisposable
{
    private const int PieceSize = 4096;

    private readonly Stream _file;
    private readonly float[] _piece;
    private VorbisReader _reader;

    /// <summary>The samples that are left of this pass. The file's last packet may hold more than belongs to the piece.</summary>
    private long _left;

    public VorbisDecoder(Stream file)
    {
        _file = file;
        try
        {
            _reader = new VorbisReader(file, closeOnDispose: false);
            _left = _reader.TotalSamples;
        }
        catch (Exception error) when (IsFileFault(error))
        {
            file.Dispose();
            throw new InvalidDataException("This is not an Ogg Vorbis file.", error);
        }

        _piece = new float[PieceSize * _reader.Channels];
    }

    public int SampleRate => _reader.SampleRate;

    public int Channels => _reader.Channels;

    /// <summary>The size of the whole piece in bytes.</summary>
    public long Size => _reader.TotalSamples * Channels * sizeof(short);

    public float Seconds => (float)_reader.TotalTime.TotalSeconds;

    /// <summary>
    /// Fills the target, when looping across the end of the piece as if it had none. Returns the bytes
    /// written, less than asked for only at the end.
    /// </summary>
    public int Read(Span<byte> target, bool loop)
    {
        var samples = MemoryMarshal.Cast<byte, short>(target);
        var done = 0;
        var rewound = false;
        while (done < samples.Length)
        {
            var count = ReadPiece(samples[done..]);
            done += count;
            if (count > 0)
            {
                rewound = false;
                continue;
            }

            if (!loop || rewound)
                break;
            Rewind();
            rewound = true;
        }

        return done * sizeof(short);
    }

    public void Dispose()
    {
        _reader.Dispose();
        _file.Dispose();
    }

    private int ReadPiece(Span<short> target)
    {
        try
        {
            var wanted = (int)Math.Min(_left * Channels, Math.Min(_piece.Length, target.Length));
            var count = wanted > 0 ? _reader.ReadSamples(_piece, 0, wanted) : 0;
            _left -= count / Channels;
            for (var i = 0; i < count; i++)
                target[i] = (short)(Math.Clamp(_piece[i], -1f, 1f) * short.MaxValue);
            return count;
        }
        catch (Exception error) when (IsFileFault(error))
        {
            throw new InvalidDataException("The Ogg Vorbis file is damaged.", error);
        }
    }

    /// <summary>A reader that is sent back leaves out the first packet, and with it the first beat. A new one does not.</summary>
    private void Rewind()
    {
        try
        {
            _reader.Dispose();
            _file.Position = 0;
            _reader = new VorbisReader(_file, closeOnDispose: false);
            _left = _reader.TotalSamples;
        }
        catch (Exception error) when (IsFileFault(error))
        {
            throw new InvalidDataException("The Ogg Vorbis file is damaged.", error);
        }
    }

    // The decoder meets damage with whatever its parsing runs into.
    private static bool IsFileFault(Exception error) =>
        error is ArgumentException or InvalidOperationException or IOException or InvalidDataException
            or IndexOutOfRangeException or NullReferenceException or ArithmeticException or NotSupportedException;
}
