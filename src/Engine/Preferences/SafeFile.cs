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
/// </remarks>
internal sealed class SafeFile
{
    private readonly string _path;
    private readonly string _folder;
    private readonly string _part;
    private readonly string _next;
    private readonly string _confirming;
    private readonly Action<FileStream> _confirm;
    private readonly Lock _names = new();

    private Task _settling = Task.CompletedTask;
    private int _writes;
    private string? _aside;
    private Exception? _writeFailure;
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
    public T? Read<T>(Func<byte[], T?> parse)
        where T : class
    {
        foreach (var name in new[] { _next, _confirming })
        {
            if (TryRead(name, parse) is not { } left)
                continue;
            Settle(name, _writes);
            return left;
        }

        return TryRead(_path, parse);
    }

    public void Write(ReadOnlySpan<byte> content)
    {
        try
        {
            Directory.CreateDirectory(_folder);
            using (var file = new FileStream(_part, NewFile()))
                file.Write(content);
            lock (_names)
            {
                if (_aside is not null)
                    File.Move(_path, _aside);
                _aside = null;
                File.Move(_part, _next, overwrite: true);
                var write = ++_writes;
                _settling = _settling.ContinueWith(_ => Settle(_next, write), TaskScheduler.Default);
            }

            _writeFailure = null;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            _writeFailure = failure;
            TryDelete(_part);
        }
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

    private void Settle(string name, int write)
    {
        try
        {
            lock (_names)
            {
                if (write != _writes)
                    return;
                File.Move(name, _confirming, overwrite: true);
            }

            using (var file = new FileStream(_confirming, FileMode.Open, FileAccess.ReadWrite))
                _confirm(file);
            lock (_names)
                File.Move(_confirming, _path, overwrite: true);
            FolderDisk.Flush(_folder);
            _diskFailure = null;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            _diskFailure = failure;
        }
    }

    private static T? TryRead<T>(string path, Func<byte[], T?> parse)
        where T : class
    {
        try
        {
            return File.Exists(path) ? parse(File.ReadAllBytes(path)) : null;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            return null;
        }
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
