using System.Diagnostics;
using System.Globalization;

namespace Quillo.Bench;

/// <summary>A script, played in a window by the program that players start.</summary>
internal static class PlayedGame
{
    private const string Answer = "longest frame: ";

    /// <summary>The longest frames in milliseconds, one for each "pace" of the script.</summary>
    public static List<double> LongestFrames(string script) => Play(script, static (_, said) => ReadFrame(said));

    /// <summary>The same of a window that only shows pictures.</summary>
    public static List<double> PictureFrames() => Run([Checkout.EmptyWindow, "pictures"], static (_, said) => ReadFrame(said));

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
            return Run([Checkout.Game, "--data", folder.FullName, "--seed", "1", "--content", Checkout.Content, "--drive", file], measure);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static List<double> Run(string[] program, Func<Process, string, double> measure)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", program) { RedirectStandardOutput = true })!;
        var figures = new List<double>();
        while (process.StandardOutput.ReadLine() is { } said)
        {
            if (said.StartsWith(Answer, StringComparison.Ordinal))
                figures.Add(measure(process, said));
        }

        process.WaitForExit();
        return process.ExitCode == 0 ? figures : throw new InvalidOperationException($"{program[0]} failed.");
    }

    private static double ReadFrame(string said) => double.Parse(said[Answer.Length..].Split(' ')[0], CultureInfo.InvariantCulture);
}
