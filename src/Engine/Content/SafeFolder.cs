namespace Quillo.Engine.Content;

/// <summary>
/// A folder whose files are named by somebody else: a server, a list, a table. No name leads out of it.
/// </summary>
public sealed class SafeFolder
{
    private readonly string _start;

    public SafeFolder(string path)
    {
        Root = Path.GetFullPath(path).TrimEnd(Path.DirectorySeparatorChar);
        _start = Root + Path.DirectorySeparatorChar;
    }

    public string Root { get; }

    /// <summary>The full path of a name such as "a/b.ab".</summary>
    /// <exception cref="UnsafePathException">The name leads out of the folder, or names no file.</exception>
    public string PathOf(string name) => TryPathOf(name) ?? throw new UnsafePathException(name);

    /// <summary>The same, but null for a name that leads out of the folder or names no file.</summary>
    public string? TryPathOf(string name)
    {
        // A colon begins a drive or a hidden stream of a file on Windows.
        if (name.AsSpan().IndexOfAny(':', '\0') >= 0 || name.EndsWith('/'))
            return null;
        var path = Path.GetFullPath(Path.Combine(Root, name.Replace('\\', '/')));
        return path.StartsWith(_start, StringComparison.Ordinal) ? path : null;
    }
}
