namespace Quillo.Bench;

/// <summary>The checkout that the benchmarks were built in.</summary>
internal static class Checkout
{
    public static string Root { get; } = Find();

    /// <summary>The built content.</summary>
    public static string Content => Path.Combine(Root, "artifacts", "content");

    private static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Quillo.slnx")))
            folder = folder.Parent;
        return folder?.FullName ?? throw new InvalidOperationException("The checkout was not found.");
    }
}
