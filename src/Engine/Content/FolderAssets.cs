using System.Collections.Frozen;

namespace Quillo.Engine.Content;

/// <summary>
/// The built content in a plain folder. The file list is read once, so that a look-up in any letter case
/// costs no search on disk.
/// </summary>
public sealed class FolderAssets : IAssetSource
{
    private readonly FrozenDictionary<string, string> _files;

    public FolderAssets(string root)
    {
        root = Path.GetFullPath(root);
        var files = Directory.Exists(root)
            ? Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
            : [];
        _files = files.ToFrozenDictionary(
            file => Path.GetRelativePath(root, file).Replace('\\', '/'),
            StringComparer.OrdinalIgnoreCase);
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
