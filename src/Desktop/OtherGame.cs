using System.Diagnostics;
using Quillo.Engine.Hosting;

namespace Quillo.Desktop;

/// <summary>The game that has the data folder which this one wants.</summary>
internal static class OtherGame
{
    /// <summary>A game that has just been closed may still send what was played.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <summary>Shows the player the game that runs already. One that is just ending does not answer, but leaves its folder.</summary>
    /// <returns>The folder; null when the other game keeps it, and the program's exit code is set.</returns>
    public static DataFolderLock? Call(LaunchOptions options)
    {
        var isForPlayer = !options.IsDriven;
        for (var waited = Stopwatch.StartNew(); isForPlayer && waited.Elapsed < Patience;)
        {
            if (WindowCall.MakeAsync(options.DataFolder, options.Link).GetAwaiter().GetResult())
                return null;
            if (DataFolderLock.Take(options.DataFolder) is { } folder)
                return folder;
        }

        var message = $"Another game is running in {options.DataFolder}. Two would erase each other's gains.";
        Console.Error.WriteLine(message);
        if (isForPlayer)
            WindowHost.ShowMessage("Quillo", message);
        Environment.ExitCode = 1;
        return null;
    }
}
