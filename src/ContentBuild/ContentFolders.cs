namespace Quillo.ContentBuild;

/// <summary>Where the build reads and writes.</summary>
public sealed class ContentFolders
{
    private ContentFolders(string root, string output, string cache)
    {
        Root = root;
        Source = Path.Combine(root, "content");
        Output = output;
        Cache = cache;
    }

    /// <summary>The folder that holds "content"; messages name files from here on.</summary>
    public string Root { get; }

    public string Source { get; }

    public string Output { get; }

    /// <summary>What ships with the program, beside the built content.</summary>
    public string Package => Path.Combine(Path.GetDirectoryName(Output)!, "package");

    /// <summary>What the resource server gives out, beside the built content.</summary>
    public string Server => Path.Combine(Path.GetDirectoryName(Output)!, "server");

    /// <summary>Shared by all working copies on this machine.</summary>
    public string Cache { get; }

    /// <summary>Finds the project around a folder, the way git does.</summary>
    public static ContentFolders Find(string start, string? output = null, string? cache = null)
    {
        for (var folder = new DirectoryInfo(Path.GetFullPath(start)); folder is not null; folder = folder.Parent)
        {
            if (!Directory.Exists(Path.Combine(folder.FullName, "content")))
                continue;

            return new ContentFolders(
                folder.FullName,
                Path.GetFullPath(output ?? Path.Combine(folder.FullName, "artifacts", "content")),
                cache ?? UserCache());
        }

        throw new ContentException($"There is no folder \"content\" in {start} or above it.");
    }

    public ContentFolders WithOutput(string output) => new(Root, output, Cache);

    public string Relative(string path) => Path.GetRelativePath(Root, path).Replace('\\', '/');

    private static string UserCache()
    {
        var caches = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        if (string.IsNullOrEmpty(caches))
            caches = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        return Path.Combine(caches, "quillo");
    }
}
