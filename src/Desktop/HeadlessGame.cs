/*
 * Steps a windowless stage until its script is done or the game asks to quit, and returns the
 * script's report as the exit code. The log is attached before the game begins, so that messages
 * from the start are kept too.
 */
using Quillo.Engine;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Game.Sdk.Plugins.Links;

namespace Quillo.Desktop;

/// <summary>Plays a script without window and sound, as fast as the machine can.</summary>
internal static class HeadlessGame
{
    public static int Run(LaunchOptions options, GameFiles files, StageOptions stageOptions, LogFile log)
    {
        using var host = new HeadlessHost(stageOptions);
        using var pictures = new PictureRenderer();
        var stage = host.Stage;
        stage.Log.Written += log.Write;
        stage.Time.StartWallClockAt(options.Clock ?? DateTimeOffset.UtcNow);
        stage.Services.Set<IDeepLinks>(new DesktopLinks(options.Link));
        DesktopGame.Begin(stage, options, files);
        DeveloperTools.AddTo(stage, file => pictures.Save(stage, file));

        // Not null here: Parse refuses --headless without a driven run, and Program has already
        // sent career runs elsewhere, which leaves a drive file or a sheet folder.
        var script = ScriptFile.Load(options)!;
        script.Start(new DriveContext(stage, Console.Out, file => pictures.Save(stage, file)));
        while (!script.IsDone && !stage.QuitRequested)
            host.Step();
        return ScriptFile.Report(script);
    }
}
