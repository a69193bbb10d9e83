namespace Quillo.Game.Tests;

/// <summary>For tests that end a game in the middle of something.</summary>
internal static class Kills
{
    /// <summary>How often: a few times, or as often as KILLS in the environment says.</summary>
    public static int Count(int usual) => int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out var wanted) ? Math.Max(wanted, usual) : usual;

    /// <summary>The files as they are at this moment, in a new folder, for another game to go on with.</summary>
    public static string Copy(string folder, params ReadOnlySpan<string> names)
    {
        var copy = Directory.CreateTempSubdirectory("killed").FullName;
        foreach (var name in names)
        {
            // In the background, each content goes from one name to the next.
            foreach (var file in new[] { name + ".next", name + ".confirming", name, name + ".key", name + ".key.copy" })
                TryCopy(Path.Combine(folder, file), Path.Combine(copy, file));
        }

        return copy;
    }

    private static void TryCopy(string from, string to)
    {
        try
        {
            File.Copy(from, to);
        }
        catch (FileNotFoundException)
        {
        }
    }
}
