using System.Runtime.InteropServices;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Plugins.Links;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;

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
        _ = Task.Run(() => WindowCall.AnswerAsync(options.DataFolder, Call, end.Token));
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
            host.Ground = Palette.Dusk;
            host.Stage.Log.Written += log.Write;
            if (options.Clock is { } clock)
                host.Stage.Time.StartWallClockAt(clock);
            if (options.EndsAfter is { } last)
                host.Drawn += () => EndAt(last);
            host.ReadsInput = script is null;

            // The first pictures wait for no clock.
            host.IsFixedTimeStep = false;
            host.Stage.Routines.Start(Begin(host));
        }

        // Where nothing can be shown in the window, the player would wait before an empty one for ever.
        bool CanShowLoading(WindowHost host)
        {
            try
            {
                DesktopGame.ShowLoading(host.Stage, options, files);
                return true;
            }
            catch (Exception failure)
            {
                host.Stage.Log.Error(failure);
                WindowHost.ShowMessage("Quillo", Texts.Get("&key.UI_files_broken"));
                host.Stage.RequestQuit();
                return false;
            }
        }

        // The window has the game's color at once, then the loading screen: to make the first scene takes longer.
        IEnumerator<Wait?> Begin(WindowHost host)
        {
            yield return NextPicture(host);
            host.Stage.Services.Set<IDeepLinks>(links);
            if (!CanShowLoading(host))
                yield break;

            // The loading screen begins with the game's mark; all other pictures are unpacked behind that.
            _ = host.Stage.Assets.FindAtlas("MarkAtlas")?.Preload();
            host.Stage.Assets.ReadsAhead = true;
            yield return NextPicture(host);
            host.IsFixedTimeStep = true;
            HeadStart.GoOn();
            DesktopGame.GoOn(host.Stage, options);
            DeveloperTools.AddTo(host.Stage, host.TakePicture);
            if (options is { IsDriven: false, IsDataFolderChosen: false, EndsAfter: null })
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

    /// <summary>A slow machine updates the game several times before it draws.</summary>
    private static Wait NextPicture(WindowHost host)
    {
        var isDrawn = false;
        host.Drawn += Note;
        return Wait.Until(() => isDrawn);

        void Note()
        {
            isDrawn = true;
            host.Drawn -= Note;
        }
    }

    private static void EndAt(FirstPicture last)
    {
        if (last == FirstPicture.Window || Stage.Current.Services.Find<UIRoot>() is { UILoading.ActiveInTree: true })
            Environment.Exit(0);
    }
}
