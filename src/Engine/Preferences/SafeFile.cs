using System.Buffers;
using System.Runtime.ExceptionServices;

namespace Quillo.Engine.Preferences;

/// <summary>
/// A file that is replaced as a whole: whenever the program or the machine stops, the old or the new content is
/// there. Only the player's own account may read it.
/// </summary>
/// <remarks>
/// A disk may take half a second to confirm a write, far longer than a frame. So <see cref="Write"/> only hands
/// the content to the system, under the name ".next", where it already survives the end of the program. The disk
/// confirms it in the background, and only then does it take the place of the old one. Meanwhile it is called
/// ".confirming", since the next write takes the other name, and Windows replaces no file that is open.
/// Virus scanners and backups open files, too, for a moment: what they hold up is tried again in the background.
/// </remarks>
internal sealed class SafeFile
{
    /// <summary>A second in all.</summary>
    private const int MostPauses = 50;

    /// <summary>Five seconds: without what is there, no game can begin.</summary>
    private const int MostPausesBeforeReading = 250;

    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(20);

    private readonly string _path;
    private readonly string _folder;
    private readonly string _part;
    private readonly string _next;
    private readonly string _confirming;
    private readonly Action<FileStream> _confirm;
    private readonly Lock _names = new();

    /// <summary>Keeps its memory: a save may come every second.</summary>
    private readonly ArrayBufferWriter<byte> _unwritten = new();

    private Task _settling = Task.CompletedTask;
    private bool _isPartWhole;

    /// <summary>What is called ".next" comes from this run. A power failure may have left something there that nobody can read.</summary>
    private bool _isNextWhole;
    private string? _aside;
    private int _pauses;
    private volatile Exception? _writeFailure;
    private volatile Exception? _diskFailure;

    public SafeFile(string path)
        : this(path, static file => file.Flush(flushToDisk: true))
    {
    }

    /// <param name="path">Where the content lies.</param>
    /// <param name="confirm">Returns when the disk has taken the file.</param>
    internal SafeFile(string path, Action<FileStream> confirm)
    {
        _path = Path.GetFullPath(path);
        _folder = Path.GetDirectoryName(_path)!;
        _part = _path + ".part";
        _next = _path + ".next";
        _confirming = _path + ".confirming";
        _confirm = confirm;
    }

    public string FullName => _path;

    /// <summary>Why the last content is not on the disk, or null when all is well.</summary>
    public Exception? Failure => _writeFailure ?? _diskFailure;

    /// <summary>The newest content that the parser accepts, or null.</summary>
    /// <exception cref="IOException">Another program holds it. Whoever went on without it would write over it.</exception>
    public T? Read<T>(Func<byte[], T?> parse)
        where T : class
    {
        foreach (var name in new[] { _next, _confirming })
        {
            if (TryRead(name, parse) is not { } left)
                continue;
            Settle(name);
            return left;
        }

        return TryRead(_path, parse);
    }

    public void Write(ReadOnlySpan<byte> content)
    {
        lock (_names)
        {
            _unwritten.ResetWrittenCount();
            _unwritten.Write(content);
        }

        _writeFailure = null;
        try
        {
            HandOver();
        }
        catch (Exception failure) when (IsFileFailure(failure) && MayPass(failure))
        {
            _settling = _settling.ContinueWith(_ => _writeFailure = FailureOf(HandOver), TaskScheduler.Default);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            _writeFailure = failure;
            return;
        }

        _settling = _settling.ContinueWith(_ => SettleNext(), TaskScheduler.Default);
    }

    /// <summary>Returns when the disk has taken what was written, or has refused it.</summary>
    public void Flush() => _settling.Wait();

    /// <summary>
    /// Makes the next write leave the present file under another name. Returns that name, or null when there is
    /// no file.
    /// </summary>
    public string? KeepAside()
    {
        if (_aside is null && File.Exists(_path))
            _aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{_path}.unreadable-{n}").First(name => !File.Exists(name));
        return _aside;
    }

    /// <summary>Goes on where it was held up: a scanner looks at each new file, and would look again at one written anew.</summary>
    private void HandOver()
    {
        lock (_names)
        {
            if (_unwritten.WrittenCount > 0)
                WritePart(_unwritten.WrittenSpan);
            _unwritten.ResetWrittenCount();
            if (!_isPartWhole)
                return;
            if (_aside is not null)
                LeaveAt(_aside);
            _aside = null;
            File.Move(_part, _next, overwrite: true);
            (_isPartWhole, _isNextWhole) = (false, true);
        }
    }

    /// <summary>Not all of it may be unreadable: it also stays where it is until the new content takes its place.</summary>
    private void LeaveAt(string aside)
    {
        try
        {
            File.Copy(_path, aside, overwrite: true);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            // The disk has no room for both, or gives nobody what is there.
            File.Move(_path, aside, overwrite: true);
        }
    }

    private void WritePart(ReadOnlySpan<byte> content)
    {
        _isPartWhole = false;
        try
        {
            Directory.CreateDirectory(_folder);
            using (var file = new FileStream(_part, NewFile()))
                file.Write(content);
            _isPartWhole = true;
        }
        finally
        {
            if (!_isPartWhole)
                TryDelete(_part);
        }
    }

    private void SettleNext()
    {
        // The one before may have taken this content as well.
        if (_isNextWhole)
            Settle(_next);
    }

    private void Settle(string name)
    {
        _diskFailure = FailureOf(() => Rename(name, _confirming)) ?? Confirm() ?? FailureOf(() => Rename(_confirming, _path));
        if (_diskFailure is not null)
            return;
        FolderDisk.Flush(_folder);
        _pauses = 0;
    }

    /// <summary>Tries again what another program may hold up for a moment.</summary>
    /// <returns>Why it can't be done; null when it is.</returns>
    private Exception? FailureOf(Action step, int mostPausesWhileHeld = MostPauses)
    {
        while (true)
        {
            try
            {
                step();
                return null;
            }
            catch (Exception failure) when (IsFileFailure(failure))
            {
                if (!MayPass(failure, mostPausesWhileHeld))
                    return failure;
                _pauses++;
                Thread.Sleep(Pause);
            }
        }
    }

    /// <summary>What lasts longer than a moment is refused, and gets no more patience until a save succeeds.</summary>
    private bool MayPass(Exception failure, int mostPausesWhileHeld = MostPauses) =>
        _pauses < (DiskErrors.IsHeld(failure) ? mostPausesWhileHeld : MostPauses) && !DiskErrors.IsDiskFull(failure);

    /// <summary>Asks the disk once: when it has lost something, it says so only the first time.</summary>
    private Exception? Confirm()
    {
        Exception? refusal = null;
        return FailureOf(Ask) ?? refusal;

        void Ask()
        {
            using var file = new FileStream(_confirming, FileMode.Open, FileAccess.ReadWrite);
            try
            {
                _confirm(file);
            }
            catch (Exception failure) when (IsFileFailure(failure))
            {
                refusal = failure;
            }
        }
    }

    private void Rename(string from, string to)
    {
        lock (_names)
        {
            File.Move(from, to, overwrite: true);
            _isNextWhole &= from != _next;
        }
    }

    private T? TryRead<T>(string path, Func<byte[], T?> parse)
        where T : class
    {
        byte[]? content = null;
        var failure = FailureOf(() => content = File.Exists(path) ? File.ReadAllBytes(path) : null, MostPausesBeforeReading);
        if (DiskErrors.IsHeld(failure))
            ExceptionDispatchInfo.Throw(failure!);
        if (failure is null)
            _pauses = 0;
        return content is null ? null : parse(content);
    }

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
        }
    }

    private static FileStreamOptions NewFile()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }

    private static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException;
}
