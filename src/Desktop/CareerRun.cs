/*
 * Starts a headless game as a newcomer, with its own log and stage. RunInScratch does the same
 * through Run, but puts a temporary folder in place of the data folder.
 */
using System.Numerics;
using Quillo.Engine;

namespace Quillo.Desktop;

/// <summary>Plays for days as fast as the machine can.</summary>
internal static class CareerRun
{
    private static readonly DateTimeOffset FirstMorning = new(2026, 5, 1, 7, 59, 0, TimeSpan.Zero);

    /// <summary>In a folder that is gone afterwards.</summary>
    public static int RunInScratch(LaunchOptions options, GameFiles files)
    {
        var folder = Directory.CreateTempSubdirectory("quillo-career-");
        try
        {
            return Run(options with { DataFolder = folder.FullName }, files);
        }
        finally
        {
            // Runs after a failure too. Run has closed its log by then, which matters where open
            // files cannot be deleted.
            folder.Delete(recursive: true);
        }
    }

    public static int Run(LaunchOptions options, GameFiles files)
    {
        using var log = new LogFile(options.DataFolder);
        var stage = new StageOptions
        {
            Assets = files.All,
            ScreenSize = new Vector2(options.Size.Width, options.Size.Height),
            Seed = options.Seed ?? 1,
        };
        // Seed and clock have fixed defaults, so runs without these options begin alike.
        return HeadlessGame.Run(
            options with { Headless = true, IsNewcomer = true, Clock = options.Clock ?? FirstMorning },
            new GameFiles(files.Content, files.All),
            stage,
            log);
    }
}
