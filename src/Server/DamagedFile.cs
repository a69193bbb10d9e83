namespace Quillo.Server;

/// <summary>What can't be read is kept for whoever can mend it, and a new file takes its place.</summary>
public static class DamagedFile
{
    /// <param name="path">The file.</param>
    /// <param name="companions">Endings of files that belong to it.</param>
    /// <returns>The name that it has now.</returns>
    public static string SetAside(string path, params ReadOnlySpan<string> companions)
    {
        var aside = Enumerable.Range(1, int.MaxValue).Select(n => $"{path}.unreadable-{n}").First(static name => !File.Exists(name));
        File.Move(path, aside);
        foreach (var ending in companions)
        {
            if (File.Exists(path + ending))
                File.Move(path + ending, aside + ending);
        }

        return aside;
    }
}
