using Quillo.Engine.Content;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>The pictures in each atlas, with its name before theirs.</summary>
internal sealed class AtlasNames(ContentFolders folders)
{
    private readonly Dictionary<string, IReadOnlySet<string>> _pictures = [];
    private readonly Lazy<Dictionary<string, string>> _files = new(() => Path.Combine(folders.Output, "SpriteAtlas") is var path && Directory.Exists(path)
        ? Directory.EnumerateFiles(path, "*.atlas", SearchOption.AllDirectories).ToDictionary(static file => Path.GetFileNameWithoutExtension(file))
        : []);

    public IReadOnlyCollection<string> All => _files.Value.Keys;

    /// <summary>None when there is no such atlas, and null when none has been built at all.</summary>
    public IReadOnlySet<string>? Find(string atlas)
    {
        if (_files.Value.Count == 0)
            return null;
        if (!_pictures.TryGetValue(atlas, out var pictures))
            _pictures[atlas] = pictures = _files.Value.TryGetValue(atlas, out var file) ? Read(atlas, file) : new HashSet<string>();
        return pictures;
    }

    private static HashSet<string> Read(string atlas, string file)
    {
        using var content = File.OpenRead(file);
        return [.. AtlasFile.ReadSprites(content).Select(sprite => $"{atlas}/{sprite.Name}")];
    }
}
