/*
 * Opens the game's window, brings the game up in it step by step and turns its end into an exit
 * code. The static Run builds the object and enters the instance Run, which hooks up signals,
 * links and calls from other processes, then stays in window.Run. The host gets Start as a
 * callback; it prepares the stage and starts the routine Begin, which shows the loading screen,
 * goes on with the game and at last starts the script, if there is one.
 */
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Plugins.Links;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;

namespace Quillo.Desktop;

/// <summary>Plays in a window, by hand or by a script.</summary>
internal sealed class WindowGame
{
    private readonly LaunchOptions _options;
    private readonly GameFiles _files;
    private readonly LogFile _log;
    private readonly DriveScript? _script;
    /// <summary>
    /// Links come from three sides: the command line, the window's own event, and a second start of
    /// the game through Call.
    /// </summary>
    private readonly DesktopLinks _links;

    private WindowGame(LaunchOptions options, GameFiles files, LogFile log)
    {
        (_options, _files, _log) = (options, files, log);
        _script = ScriptFile.Load(options);
        _links = new DesktopLinks(options.Link);
    }

    public static int Run(LaunchOptions options, GameFiles files, StageOptions stageOptions, LogFile log)
    {
        HeadStart.Begin(files);
        return new WindowGame(options, files, log).Run(stageOptions);
    }

    private int Run(StageOptions stageOptions)
    {
        // Null for driven runs and chosen sizes: these neither use the remembered size nor
        // overwrite it on closing.
        var size = _options.IsDriven || _options.IsSizeChosen ? null : new WindowSize(_options.DataFolder);
        var (own, isMaximised) = size?.Find() ?? (stageOptions.ScreenSize, false);
        using var window = new WindowHost(stageOptions with { ScreenSize = own }, Start) { StartsMaximised = isMaximised };
        window.Window.Title = "Quillo";
        window.LinkOpened += _links.Open;

        // The end of the session, or of the terminal that started the game, is no reason to lose anything.
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
        using var end = new CancellationTokenSource();
        window.Closing += () =>
        {
            end.Cancel();
            size?.Keep(window.Size, window.IsMaximised);
        };
        _ = Task.Run(() => WindowCall.AnswerAsync(_options.DataFolder, Call, end.Token));
        try
        {
            window.Run();
        }
        catch (NoSuitableGraphicsDeviceException failure)
        {
            _log.Write(failure.ToString());
            SystemMessage.Show("&key.UI_no_graphics", _options, _files);
            return 1;
        }

        return _script is null ? 0 : ScriptFile.Report(_script);

        // Runs on another thread than the game's. The caller gets its answer only after this has
        // returned, and the link is empty when there was none.
        void Call(string link)
        {
            window.BringToFront();
            _links.Open(link);
        }

        void Quit(PosixSignalContext signal)
        {
            // Keeps the system from ending the process at once, so that the quit asked of the
            // stage can take its course.
            signal.Cancel = true;
            window.Stage.RequestQuit();
        }
    }

    private void Start(WindowHost host)
    {
        host.Ground = Palette.Dusk;
        host.Stage.Log.Written += _log.Write;
        if (_options.Clock is { } clock)
            host.Stage.Time.StartWallClockAt(clock);
        if (_options.EndsAfter is { } last)
            host.Drawn += () => EndAt(last);
        // With a script, input stays off until the script is done or calls "hands".
        host.ReadsInput = _script is null;

        // The first pictures wait for no clock.
        host.IsFixedTimeStep = false;
        host.Stage.Routines.Start(Begin(host));
    }

    /// <summary>Where nothing can be shown in the window, the player would wait before an empty one for ever.</summary>
    private bool CanShowLoading(WindowHost host)
    {
        // Either failure asks the stage to quit and returns false, so that Begin stops before the
        // game goes on. An IOException that is not about held files falls through to the general
        // case.
        try
        {
            DesktopGame.ShowLoading(host.Stage, _options, _files);
            return true;
        }
        catch (IOException failure) when (DiskErrors.IsHeld(failure))
        {
            _log.Write(failure.ToString());
            SystemMessage.Show("&key.UI_files_held", _options, _files);
            host.Stage.RequestQuit();
            return false;
        }
        catch (Exception failure)
        {
            host.Stage.Log.Error(failure);
            WindowHost.ShowMessage("Quillo", Texts.Get("&key.UI_files_broken"));
            host.Stage.RequestQuit();
            return false;
        }
    }

    /// <summary>The window has the game's color at once, then the loading screen: to make the first scene takes longer.</summary>
    private IEnumerator<Wait?> Begin(WindowHost host)
    {
        yield return NextPicture(host);
        host.Stage.Services.Set<IDeepLinks>(_links);
        if (!CanShowLoading(host))
            yield break;
        FullScreenChoice.Keep(host.Stage.Screen, Game.Manager<PreferenceStore>.Instance);

        // The loading screen begins with the game's mark; all other pictures are unpacked behind that.
        _ = host.Stage.Assets.FindAtlas("MarkAtlas")?.Preload();
        host.Stage.Assets.ReadsAhead = true;
        // Waits until a picture has been drawn with the loading screen in place, since the work
        // that follows would hold it up.
        yield return NextPicture(host);
        host.IsFixedTimeStep = true;
        HeadStart.GoOn();
        DesktopGame.GoOn(host.Stage, _options);
        DeveloperTools.AddTo(host.Stage, host.TakePicture);
        DeveloperTools.AddButtons();
        // Only a plain start registers the links; runs by script, with a chosen data folder or
        // with a set end leave that alone.
        if (_options is { IsDriven: false, IsDataFolderChosen: false, EndsAfter: null })
            _ = Task.Run(LinkScheme.Register);
        if (_script is null)
        {
            host.Stage.Fonts.NoneFound += static () =>
                WindowHost.ShowMessage("Quillo", Texts.Get("&key.UI_files_broken"));
            yield break;
        }

        // This handler and the command below must be in place before Start, or the script could
        // end or reach "hands" without them.
        _script.Done += () => host.ReadsInput = true;
        _script.Add("hands", (_, _) => GiveHands(host), "", "lets mouse and keyboard reach the game while the script goes on");
        _script.Start(new DriveContext(host.Stage, Console.Out, host.TakePicture));
    }

    private static IEnumerator<Wait?> GiveHands(WindowHost host)
    {
        host.ReadsInput = true;
        yield break;
    }

    /// <summary>A slow machine updates the game several times before it draws.</summary>
    private static Wait NextPicture(WindowHost host)
    {
        // Each call has a flag of its own and unhooks itself at the first drawing. With three
        // updates before a draw, the wait lasts through all three.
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
        // Checked after each drawing: Window ends the program at the first picture, any other
        // value at the first one with the loading screen active. The exit is immediate, so
        // window.Run does not return.
        if (last == FirstPicture.Window || Stage.Current.Services.Find<UIRoot>() is { UILoading.ActiveInTree: true })
            Environment.Exit(0);
    }
}
