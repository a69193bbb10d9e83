using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Quillo.Engine.Content.Bundles;

/// <summary>
/// One folder of the built content in one file, as it is given out. Its files lie in it as they are, so that they read
/// as fast as from the folder, and on any thread. Closing it ends no reading that has begun.
/// </summary>
public sealed class Bundle : IDisposable
{
    private const int Prelude = 2 * sizeof(int);

    /// <summary>Smaller files are read in one go.</summary>
    private const int LargeFile = 1 << 16;

    private readonly Lock _gate = new();
    private readonly SafeFileHandle _file;
    private readonly Dictionary<string, (long Start, int Length)> _files;
    private int _readers;
    private bool _isClosed;

    private Bundle(SafeFileHandle file, BundleHead head)
    {
        _file = file;
        Name = head.Name;
        Dependencies = head.Dependencies;
        _files = new Dictionary<string, (long, int)>(head.Files.Count, StringComparer.OrdinalIgnoreCase);
        var start = (long)Prelude + head.Length;
        foreach (var (name, length) in head.Files)
        {
            _files.Add(name, (start, length));
            start += length;
        }

        if (start != RandomAccess.GetLength(file))
            throw new InvalidDataException($"The bundle '{Name}' is not whole.");
    }

    /// <summary>Its folder and the ending ".ab", in lower case.</summary>
    public string Name { get; }

    /// <summary>The bundles without which things from this one would not be complete.</summary>
    public IReadOnlyList<string> Dependencies { get; }

    public IReadOnlyCollection<string> FileNames => _files.Keys;

    /// <exception cref="IOException">The file can't be read.</exception>
    /// <exception cref="InvalidDataException">It is no bundle, or only a part of one.</exception>
    public static Bundle Open(string path)
    {
        var file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
        try
        {
            return new Bundle(file, ReadHead(file));
        }
        catch (Exception failure)
        {
            file.Dispose();
            if (failure is ArgumentException or OverflowException or FormatException)
                throw new InvalidDataException("This bundle is garbled.", failure);
            throw;
        }
    }

    public bool Contains(string file) => _files.ContainsKey(file);

    /// <summary>Opens a file for reading; null when there is none of that name, or the bundle is closed.</summary>
    public Stream? OpenFile(string file)
    {
        if (!_files.TryGetValue(file, out var place))
            return null;
        lock (_gate)
        {
            if (_isClosed)
                return null;
            _readers++;
        }

        var reader = new BundleFileStream(this, place.Start, place.Length);
        return place.Length < LargeFile ? ReadAll(reader) : new BufferedStream(reader);
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _isClosed = true;
            if (_readers == 0)
                _file.Dispose();
        }
    }

    internal int Read(Span<byte> target, long start) => RandomAccess.Read(_file, target, start);

    internal void EndReading()
    {
        lock (_gate)
        {
            if (--_readers == 0 && _isClosed)
                _file.Dispose();
        }
    }

    private static BundleHead ReadHead(SafeFileHandle file)
    {
        Span<byte> prelude = stackalloc byte[Prelude];
        if (RandomAccess.Read(file, prelude, 0) != Prelude || BitConverter.ToUInt32(prelude) != BundleHead.Magic)
            throw new InvalidDataException("This is no bundle.");

        var length = BitConverter.ToInt32(prelude[sizeof(int)..]);
        if (length < 0 || length > RandomAccess.GetLength(file) - Prelude)
            throw new InvalidDataException("This bundle is not whole.");
        var head = new byte[length];
        RandomAccess.Read(file, head, Prelude);
        using var reader = new BinaryReader(new MemoryStream(head), Encoding.UTF8);
        return BundleHead.Read(reader, head.Length);
    }

    private static MemoryStream ReadAll(BundleFileStream reader)
    {
        using (reader)
        {
            var bytes = new byte[reader.Length];
            reader.ReadExactly(bytes);
            return new MemoryStream(bytes, writable: false);
        }
    }
}
