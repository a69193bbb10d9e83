using System.Numerics;
using Quillo.Engine;

namespace Quillo.Desktop;

/// <summary>Plays for days as fast as the machine can, in a folder that is gone afterwards unless one was chosen.</summary>
internal static class CareerRun
{
    private static readonly DateTimeOffset FirstMorning = new(2026, 5, 1, 7, 59, 0, TimeSpan.Zero);

    public static int Run(LaunchOptions options, GameFiles files)
    {
        if (options.IsDataFolderChosen)
            return Play(options, files);
        var folder = Directory.CreateTempSubdirectory("quillo-career-");
        try
        {
            return Play(options with { DataFolder = folder.FullName }, files);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static int Play(LaunchOptions options, GameFiles files)
    {
        using var log = new LogFile(options.DataFolder);
        var stage = new StageOptions
        {
            Assets = files.All,
            ScreenSize = new Vector2(options.Size.Width, options.Size.Height),
            Seed = options.Seed ?? 1,
        };
        return HeadlessGame.Run(
            options with { Headless = true, IsNewcomer = true, Clock = options.Clock ?? FirstMorning },
            new GameFiles(files.Content, files.All),
            stage,
            log);
    }
}
