namespace Quillo.Engine.Content;

/// <summary>
/// The built content in a plain folder. The file list is read once, so that a look-up in any letter case
/// costs no search on disk.
/// </summary>
public sealed class FolderAssets : IAssetSource
{
    private readonly Dictionary<string, string> _files = new(StringComparer.OrdinalIgnoreCase);

    public FolderAssets(string root)
    {
        root = Path.GetFullPath(root);
        if (!Directory.Exists(root))
            return;
        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
            _files[Path.GetRelativePath(root, file).Replace('\\', '/')] = file;
    }

    public bool Contains(string path) => _files.ContainsKey(path);

    /// <summary>The file may be replaced while somebody reads it, as when content is built anew beside a running game.</summary>
    public Stream? Open(string path) => _files.TryGetValue(path, out var file)
        ? new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete)
        : null;

    public IEnumerable<string> List(string folder)
    {
        var prefix = folder.Length == 0 ? "" : folder.TrimEnd('/') + "/";
        return _files.Keys
            .Where(path => path.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))
            .Order(StringComparer.OrdinalIgnoreCase);
    }
}
