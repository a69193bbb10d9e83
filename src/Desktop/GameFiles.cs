using Quillo.Engine.Content;

namespace Quillo.Desktop;

/// <summary>What came with the program, or was built in its checkout.</summary>
/// <param name="Content">The folder with all built content; it may be missing where the program is installed.</param>
/// <param name="Source">The content that is there without any bundle.</param>
/// <param name="Package">The folder with the bundles; null when the source has everything.</param>
/// <param name="Server">What the resource server gives out, or null.</param>
internal sealed record GameFiles(string Content, IAssetSource Source, string? Package = null, string? Server = null)
{
    private const string BuildFolder = "artifacts";

    /// <summary>
    /// Each checkout has downloads of its own, so that the games of two can run side by side. Null for an installed
    /// program, which keeps them with the save.
    /// </summary>
    public string? Downloads => Path.GetDirectoryName(Package) is { } root && Path.GetFileName(root) == BuildFolder
        ? Path.Combine(root, "downloads")
        : null;

    /// <summary>Also what players would have to download first.</summary>
    public IAssetSource All => new LayeredAssets(Source, new FolderAssets(Content));

    /// <summary>Whether a folder holds built content: at least the template that all others hang on.</summary>
    public static bool HasContent(string folder) => File.Exists(Path.Combine(folder, "UI", "Basic", "UIRoot.xml"));

    /// <summary>Looks beside the program and in the folders above it; null when nothing was built yet.</summary>
    public static GameFiles? Find(LaunchOptions options)
    {
        if (options.ContentFolder is { } content)
            return new GameFiles(content, new FolderAssets(content));
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            foreach (var root in new[] { folder.FullName, Path.Combine(folder.FullName, BuildFolder) })
            {
                if (Directory.Exists(Path.Combine(root, "package")))
                    return In(root);
            }
        }

        return null;
    }

    private static GameFiles In(string root)
    {
        var package = Path.Combine(root, "package");
        var server = Path.Combine(root, "server");
        var files = new GameFiles(
            Path.Combine(root, "content"),
            new FolderAssets(Path.Combine(package, "resources")),
            package,
            Directory.Exists(server) ? server : null);
#if DEBUG
        files = files with { Source = files.All };
#endif
        return files;
    }
}
