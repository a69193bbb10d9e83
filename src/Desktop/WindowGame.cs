using System.Runtime.InteropServices;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Routines;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Plugins;

namespace Quillo.Desktop;

/// <summary>Plays in a window, by hand or by a script.</summary>
internal static class WindowGame
{
    public static int Run(LaunchOptions options, GameFiles files, StageOptions stageOptions, LogFile log)
    {
        HeadStart.Begin(files);
        var script = ScriptFile.Load(options);
        var links = new DesktopLinks(options.Link);
        using var window = new WindowHost(stageOptions, Start);
        window.Window.Title = "Quillo";
        window.LinkOpened += links.Open;

        // The end of the session, or of the terminal that started the game, is no reason to lose anything.
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
        using var end = new CancellationTokenSource();
        _ = WindowCall.AnswerAsync(options.DataFolder, Call, end.Token);
        window.Run();
        end.Cancel();
        return script is null ? 0 : ScriptFile.Report(script);

        void Call(string link)
        {
            window.BringToFront();
            links.Open(link);
        }

        void Quit(PosixSignalContext signal)
        {
            signal.Cancel = true;
            window.Stage.RequestQuit();
        }

        void Start(WindowHost host)
        {
            host.Stage.Log.Written += log.Write;
            if (options.Clock is { } clock)
                host.Stage.Time.StartWallClockAt(clock);
            if (options.FirstPictureOnly)
                host.Drawn += () => Environment.Exit(0);
            host.ReadsInput = script is null;
            host.Stage.Routines.Start(Begin(host));
        }

        // The window has the game's color at once; to make the first scene takes longer.
        IEnumerator<Wait?> Begin(WindowHost host)
        {
            yield return Wait.EndOfFrame;
            yield return Wait.Frame;
            host.Stage.Services.Set<IDeepLinks>(links);
            DesktopGame.Begin(host.Stage, options, files);
            DeveloperTools.AddTo(host.Stage, host.TakePicture);
            if (options is { IsDriven: false, IsDataFolderChosen: false, FirstPictureOnly: false })
                _ = Task.Run(LinkScheme.Register);
            if (script is null)
            {
                host.Stage.Fonts.NoneFound += static () =>
                    WindowHost.ShowMessage("Quillo", Texts.Get("&key.UI_files_broken"));
                yield break;
            }

            script.Done += () => host.ReadsInput = true;
            script.Start(new DriveContext(host.Stage, Console.Out, host.TakePicture));
        }
    }
}
