using System.Diagnostics;

namespace Quillo.Bench;

/// <summary>From the start of the process to the first picture: the game against an empty window.</summary>
internal static class StartBench
{
    private const int Rounds = 7;

    public static double Run()
    {
        var game = Path.Combine(Checkout.Root, "src/Desktop/bin/Release/net10.0/Quillo.dll");
        var empty = Path.Combine(Checkout.Root, "benchmarks/EmptyWindow/bin/Release/net10.0/Quillo.EmptyWindow.dll");

        // In turns, so that a busy moment of the machine meets both.
        var games = new List<double>();
        var empties = new List<double>();
        for (var round = 0; round < Rounds; round++)
        {
            empties.Add(Time(empty));
            games.Add(Time(game, "--first-picture"));
        }

        return Median(games) / Median(empties);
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

    private static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }
}
