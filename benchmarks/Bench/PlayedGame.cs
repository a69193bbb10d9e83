using System.Diagnostics;
using System.Globalization;

namespace Quillo.Bench;

/// <summary>A script, played in a window by the program that players start.</summary>
internal static class PlayedGame
{
    private const string Answer = "longest frame: ";

    /// <summary>The longest frames in milliseconds, one for each "pace" of the script.</summary>
    public static List<double> LongestFrames(string script) => Play(script, static (_, said) => Read(said));

    /// <summary>How many bytes the process takes at each "pace" of the script.</summary>
    public static List<double> Memory(string script) => Play(script, static (process, _) =>
    {
        process.Refresh();
        return process.WorkingSet64;
    });

    private static List<double> Play(string script, Func<Process, string, double> measure)
    {
        var folder = Directory.CreateTempSubdirectory("quillo-play-");
        try
        {
            var file = Path.Combine(folder.FullName, "script");
            File.WriteAllText(file, script);
            string[] options = ["--data", folder.FullName, "--seed", "1", "--content", Checkout.Content, "--drive", file];
            var start = new ProcessStartInfo("dotnet", [Path.Combine(Checkout.Root, "artifacts/program/Quillo.dll"), .. options]) { RedirectStandardOutput = true };
            using var process = Process.Start(start)!;
            var figures = new List<double>();
            while (process.StandardOutput.ReadLine() is { } said)
            {
                if (said.StartsWith(Answer, StringComparison.Ordinal))
                    figures.Add(measure(process, said));
            }

            process.WaitForExit();
            return process.ExitCode == 0 ? figures : throw new InvalidOperationException("The game could not be played.");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static double Read(string said) => double.Parse(said[Answer.Length..].Split(' ')[0], CultureInfo.InvariantCulture);
}
