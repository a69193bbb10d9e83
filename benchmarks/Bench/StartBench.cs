using System.Diagnostics;

namespace Quillo.Bench;

/// <summary>From the start of the process to a picture: the game against an empty window.</summary>
internal static class StartBench
{
    private const int Rounds = 9;

    /// <summary>Until the window has the game's color.</summary>
    public static double FirstPicture() => Compare("--first-picture", "window");

    /// <summary>Until the loading screen is there.</summary>
    public static double Loading()
    {
        var folder = Directory.CreateTempSubdirectory("quillo-start-");
        try
        {
            return Compare("--data", folder.FullName, "--first-picture", "loading");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static double Compare(params string[] arguments)
    {
        // In turns, and the best of each: whatever else the machine does can only add time.
        var games = double.MaxValue;
        var empties = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            empties = Math.Min(empties, Time(Checkout.EmptyWindow));
            games = Math.Min(games, Time(Checkout.Game, arguments));
        }

        return games / empties;
    }

    private static double Time(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [program, .. arguments])
        {
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        };
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        process.BeginErrorReadLine();
        process.BeginOutputReadLine();
        process.WaitForExit();
        return watch.Elapsed.TotalMilliseconds;
    }
}
