/*
 * Measures frames of the home by bringing a headless game there and handing its stage to the
 * benchmark window. Begin starts the game, waits for the login scene, changes to the home and lets
 * a drive script fill the room. Both figures come from one lazy measurement, so asking for the
 * second costs nothing more.
 */
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Driving;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Game;
using Quillo.Game.DevTools;
using Quillo.Game.Home.Guides;
using Quillo.Game.Start;
using Quillo.Game.Start.Privacy;
using Quillo.Game.States.Scenes;

namespace Quillo.Bench;

/// <summary>What the home costs in its fullest room, with every button that it has room for.</summary>
internal static class HomeBench
{
    private const string WayThere = """
        until UIDecorationMain/PlayButton 100000
        gift
        reach 1061
        room 10003 1 7
        lobby
        wait 120
        """;

    private const int MostStartFrames = 60 * 60;

    private static readonly Lazy<FrameFigures> Figures = new(() => FrameBenchWindow.Measure(Begin));

    public static double Frame() => Figures.Value.Ratio;

    public static double Allocation() => Figures.Value.BytesPerFrame;

    private static Stage Begin()
    {
        var host = new HeadlessHost(new StageOptions { Assets = new FolderAssets(Checkout.Content), Seed = 1 });
        // A fixed clock, at the start of 2026, so that the date is the same on every run.
        host.Stage.Time.StartWallClockAt(DateTimeOffset.UnixEpoch.AddYears(56));
        Manager<PreferenceStore>.Instance.SetInt(PrivacyModel.AgreedKey, 1);
        Manager<NewcomerSwitch>.Instance.IsOn = false;
        GameStart.Begin(host.Stage);
        host.RunUntil(static () => SceneFsm.Instance.GetCurrSceneType() == SceneType.Login, MostStartFrames);
        SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Home);
        var script = new DriveScript("home", WayThere);
        GameCommands.AddTo(script);
        script.Start(new DriveContext(host.Stage, TextWriter.Null, static _ => { }));
        // The loop ends only when the script is done or reports a failure, which then becomes an
        // exception. The host is not disposed here, because its stage is still to be drawn; the
        // benchmark window disposes that.
        while (!script.IsDone && script.Failure is null)
            host.Step();
        return script.Failure is null ? host.Stage : throw new InvalidOperationException(script.Failure);
    }
}
