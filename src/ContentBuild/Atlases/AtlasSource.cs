namespace Quillo.ContentBuild.Atlases;

/// <summary>What an atlas is made of.</summary>
/// <param name="Drawings">The paths of its drawings.</param>
/// <param name="Options">What its list says.</param>
/// <param name="ListFile">The path of its list, if it has one.</param>
public sealed record AtlasSource(IReadOnlyList<string> Drawings, AtlasOptions Options, string? ListFile)
{
    /// <summary>The paths of drawings that those of the atlas take in.</summary>
    public IReadOnlyList<string> Parts { get; init; } = [];

    public IReadOnlyCollection<string> Files => ListFile is null ? [.. Drawings, .. Parts] : [.. Drawings, .. Parts, ListFile];

    /// <summary>Looks through a folder. Its drawings may lie in rooms of their own, which the game never sees.</summary>
    public static AtlasSource Find(string folder)
    {
        var list = Path.Combine(folder, "atlas.json");
        var hasList = File.Exists(list);
        var options = hasList ? AtlasOptions.Load(list) : new AtlasOptions();
        var drawings = Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories)
            .Concat(options.Drawings.SelectMany(pattern => FindShared(folder, pattern, list)))
            .Order(StringComparer.Ordinal);
        var parts = options.Parts.SelectMany(pattern => FindShared(folder, pattern, list));
        return new AtlasSource([.. drawings], options, hasList ? list : null) { Parts = [.. parts] };
    }

    private static string[] FindShared(string folder, string pattern, string list)
    {
        var path = Path.GetFullPath(Path.Combine(folder, pattern + ".svg"));
        var home = Path.GetDirectoryName(path)!;
        var files = Directory.Exists(home) ? Directory.GetFiles(home, Path.GetFileName(path)) : [];
        return files.Length > 0 ? files : throw new ContentException($"There is no drawing \"{pattern}\".", list);
    }
}
