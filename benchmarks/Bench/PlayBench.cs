using System.Diagnostics;
using System.Globalization;

namespace Quillo.Bench;

/// <summary>Whether the game ever stumbles while somebody plays.</summary>
internal static class PlayBench
{
    private const int Rounds = 5;
    private const string Answer = "longest frame: ";

    /// <summary>At home, and in a level from the first guest to the window that counts its stars. Behind curtains nobody sees a pause.</summary>
    private const string Script = """
        until Login/PlayButton 100000
        tap Login/PlayButton
        until UIDecorationMain/PlayButton 100000
        wait 2
        pace
        wait 180
        pace
        level 1013
        until GameUI 1000
        gone UITransitionToCar
        robot on
        pace
        wait 900
        end won
        until LevelCompletedUI
        wait 60
        pace
        quit
        """;

    /// <summary>In milliseconds. Other programs only ever make a frame longer, so that the best round counts.</summary>
    public static double LongestFrame()
    {
        var rounds = Enumerable.Range(0, Rounds).Select(static _ => Play()).ToList();
        return Math.Max(rounds.Min(static round => round[1]), rounds.Min(static round => round[3]));
    }

    private static List<double> Play()
    {
        var folder = Directory.CreateTempSubdirectory("quillo-play-");
        try
        {
            var script = Path.Combine(folder.FullName, "script");
            File.WriteAllText(script, Script);
            var program = Path.Combine(Checkout.Root, "artifacts/program/Quillo.dll");
            var start = new ProcessStartInfo("dotnet", [program, "--data", folder.FullName, "--seed", "1", "--drive", script]) { RedirectStandardOutput = true };
            using var process = Process.Start(start)!;
            var said = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            return process.ExitCode == 0
                ? [.. said.Split('\n').Where(static line => line.StartsWith(Answer, StringComparison.Ordinal)).Select(ReadAnswer)]
                : throw new InvalidOperationException("The game could not be played.");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static double ReadAnswer(string line) => double.Parse(line[Answer.Length..].Split(' ')[0], CultureInfo.InvariantCulture);
}
