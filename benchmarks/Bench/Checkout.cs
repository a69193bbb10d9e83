namespace Quillo.Bench;

/// <summary>The checkout that the benchmarks were built in.</summary>
internal static class Checkout
{
    public static string Root { get; } = Find();

    /// <summary>The built content.</summary>
    public static string Content => Path.Combine(Root, "artifacts", "content");

    /// <summary>The program that players start.</summary>
    public static string Game => Path.Combine(Root, "artifacts/program/Quillo.dll");

    /// <summary>The same framework without a game.</summary>
    public static string EmptyWindow => Path.Combine(Root, "benchmarks/EmptyWindow/bin/Release/net10.0/Quillo.EmptyWindow.dll");

    private static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Quillo.slnx")))
            folder = folder.Parent;
        return folder?.FullName ?? throw new InvalidOperationException("The checkout was not found.");
    }
}
