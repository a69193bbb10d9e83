using System.Diagnostics;

namespace Quillo.Desktop;

/// <summary>The game that has the data folder which this one wants.</summary>
internal static class OtherGame
{
    /// <summary>A game that has just been closed may still send what was played.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <summary>Shows the player the game that runs already. One that is just ending does not answer, but leaves its folder.</summary>
    /// <param name="options">Whose folder it is.</param>
    /// <param name="tell">Tells a player why there is no game.</param>
    /// <returns>The folder; null when the other game keeps it, and the program's exit code is set.</returns>
    public static DataFolderLock? Call(LaunchOptions options, Action tell)
    {
        var isForPlayer = !options.IsDriven;
        for (var waited = Stopwatch.StartNew(); isForPlayer && waited.Elapsed < Patience;)
        {
            if (WindowCall.MakeAsync(options.DataFolder, options.Link).GetAwaiter().GetResult())
                return null;
            if (DataFolderLock.Take(options.DataFolder) is { } folder)
                return folder;
        }

        Console.Error.WriteLine($"Another game is running in {options.DataFolder}. Two would erase each other's gains.");
        if (isForPlayer)
            tell();
        Environment.ExitCode = 1;
        return null;
    }
}
