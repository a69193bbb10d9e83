/*
 * Runs the whole game and looks at its subsystems from outside. One test compares the registered
 * list with a written table, one adds a failing subsystem to the running game, and one follows the
 * player's answers from the scene objects into the game. Frames are run by hand through Host, so
 * what a call sets off is looked at only after the steps it needs.
 */
using Quillo.Engine.Diagnostics;
using Quillo.Game.Events;
using Quillo.Game.Popups;
using Quillo.Game.Start;
using Quillo.Game.Start.Scenes;
using Quillo.Game.Start.Subsystems;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Systems;

public sealed class SubSystemTests : WholeGameTest
{
    /// <summary>Later ones may use earlier ones, so that their order is part of the game.</summary>
    private const string Order = """
        ProfilerSystem        update
        CoroutineManager      init
        RecycleSystem
        SDKManagerPack        init start
        RenderTextureFactory  init
        QualitySubSystem      start
        GameSettingSubSystem  start
        GamePauseManager      pause
        DataVisiter
        StorageSubSystem      init start
        CookingSubSystem      init start update
        AccountSubSystem      init
        NetworkSubSystem      init
        NotificationSubsystem pause
        FaceBookSubSystem
        DownloadRecorder
        UserData
        GameplayInfoManager
        RoomManager
        LevelManager
        StorySubSystem
        LevelResVisiter
        UISubSystem           init
        PopupSubSystem        init
        GuideSubSystem
        RedSpotSystem
        GameStartWarmer       start
        """;

    [Fact]
    public void All_27_stand_in_their_order_with_the_moments_that_they_ask_for()
    {
        Host.Step();
        // Both sides become a name and its moments with single spaces between them. The padding in
        // the table falls away with the empty entries, so "CoroutineManager      init" is compared
        // as "CoroutineManager init".
        var registered = Main.Game.SubSystemManager.All.Select(static system => string.Join(' ', Words(system)));
        var expected = Order.Split('\n').Select(static line => string.Join(' ', line.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        // Compares the sequences as a whole: a subsystem that is added, removed, moved or given
        // another interface needs its line in the table changed too.
        Assert.Equal(expected, registered);
        Assert.True(GlobalSystem<CookingSubSystem>.Instance.IsInit);
    }

    [Fact]
    public void An_error_in_the_frame_of_one_leaves_the_game_running()
    {
        // The test provokes an error on purpose, and that error lands in the log.
        ExpectsProblems = true;
        Play("until Login/PlayButton");
        var subsystems = Main.Game.SubSystemManager;
        // The order matters: Behind must be registered after Stumbling to be the one that a
        // failure could cut off.
        subsystems.AddSubSystem<Stumbling>();
        subsystems.AddSubSystem<Behind>();

        Host.Run(3);
        // In the first of the three frames Stumbling throws and Behind is not reached; the other
        // two frames count, which makes 2.
        Assert.Equal(2, Behind.Instance.Updates);
        Assert.Single(Log, static entry => entry.Level == LogLevel.Error && entry.Text.Contains("on purpose"));
        // Going on to the next screen shows that the game itself still works, beyond the two added
        // subsystems.
        Play("""
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            """);
    }

    [Fact]
    public void What_the_player_answers_to_the_platform_reaches_the_game()
    {
        Host.Step();
        Stage.Scene.FindFirst<MyMain>()!.LaterOneMonth();
        var later = GlobalSystem<PopupSubSystem>.Instance.GetNextPopupTime(PopupType.RateUs);
        // Only the dates are compared, so the time of day does not matter. If no time was set, the
        // left side meets null and the test fails.
        Assert.Equal(Stage.Time.UtcNow.LocalDateTime.AddMonths(1).Date, later?.Date);

        var heard = 0;
        Manager<EventDispatcher>.Instance.AddEventListener("PRIVACY_ACCEPTED", _ => heard++);
        Stage.Scene.FindFirst<GameMain>()!.OnPrivacyAccepted("");
        // The listener is counted only after two more frames, and must have been called once, not
        // once per frame.
        Host.Run(2);
        Assert.Equal(1, heard);
    }

    /// <summary>
    /// Gives the type name and then a word for each of the four interfaces found. The words come in
    /// a fixed order, init, start, update, pause, and the table must keep to it within a line.
    /// </summary>
    private static IEnumerable<string> Words(SubSystem system)
    {
        yield return system.GetType().Name;
        if (system is IInitable)
            yield return "init";
        if (system is IStart)
            yield return "start";
        if (system is IUpdatable)
            yield return "update";
        if (system is IOnApplicationPause)
            yield return "pause";
    }

    private sealed class Stumbling : SubSystem, IUpdatable
    {
        private bool _hasFailed;

        public void Update(float deltaTime)
        {
            if (_hasFailed)
                return;
            // Set before the throw, so that just one frame fails and the log holds a single error.
            _hasFailed = true;
            throw new InvalidOperationException("on purpose");
        }
    }

    /// <summary>
    /// Counts the frames that reach it past the failing subsystem.
    /// </summary>
    private sealed class Behind : GlobalSystem<Behind>, IUpdatable
    {
        public int Updates { get; private set; }

        public void Update(float deltaTime) => Updates++;
    }
}
