/*
 * Checks how Main.Game.ChangeState leads from one place to the next behind a curtain that locks
 * the pointer. The constructor brings the game to the home, StateOf turns the short names of the
 * cases into states, and ChangeTo makes one whole change and waits for its end. The tests then
 * start a change of their own and step the host, watching Curtain, the locks and the callback of
 * the new state. A change with a curtain is over when Curtain is null.
 */
using Quillo.Engine.Animation;
using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.Level.Host;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Start.Places;
using Quillo.Game.States;
using Quillo.Game.States.Curtains;

namespace Quillo.Game.Tests.Start;

public sealed class StateTests : WholeGameTest
{
    /// <summary>
    /// Frames from the call of ChangeState until the new state begins behind the closed curtain.
    /// The car is faster than the brush.
    /// </summary>
    private const int ClosingFrames = 48;
    private const int ClosingFramesOfCar = 36;

    /// <summary>
    /// xUnit makes a new instance for each test case, so each one starts at home.
    /// </summary>
    public StateTests() => Play("""
        until Login/PlayButton
        tap Login/PlayButton
        until UIDecorationMain/PlayButton
        """);

    /// <summary>From the home on, each last change with its curtain. The new state begins while it is closed, or when it has cleared.</summary>
    [Theory]
    [InlineData("map", typeof(UITransitionToBrushController), true)]
    [InlineData("level", typeof(UITransitionToCarController), true)]
    [InlineData("transaction", typeof(UITransitionToBrushController), true)]
    [InlineData("map level", typeof(UITransitionToBrushController), false)]
    [InlineData("map home", typeof(UITransitionToBrushController), false)]
    [InlineData("map transaction", typeof(UITransitionToBrushController), true)]
    [InlineData("level map", typeof(UITransitionToCarController), false)]
    [InlineData("level home", typeof(UITransitionToCarController), false)]
    [InlineData("login", null, false)]
    [InlineData("map login", null, false)]
    [InlineData("level login", null, false)]
    public void Each_change_has_its_curtain(string way, Type? curtain, bool beginsClosed)
    {
        // All places but the last are only passed through: "map level" first goes to the map and
        // then measures the change to the level. A single name starts from the home.
        var states = way.Split(' ');
        foreach (var passed in states[..^1])
            ChangeTo(passed);

        var hasEntered = false;
        Main.Game.ChangeState(StateOf(states[^1]), () => hasEntered = true);
        var shown = Curtain;
        Assert.Equal(curtain, shown?.GetType());
        Assert.Equal(curtain is not null, Stage.Pointer.Locks.AreHeld);
        // Without a curtain the state has begun before ChangeState returns.
        Assert.Equal(curtain is null, hasEntered);

        // The first frame at which the callback must have run: with the brush it is still false at
        // frame 47 and true at 48. If the state begins only after the clearing, MaxValue keeps the
        // loop expecting false to the end, and the check after the loop expects true.
        var closing = !beginsClosed ? int.MaxValue : shown is UITransitionToCarController ? ClosingFramesOfCar : ClosingFrames;
        for (var frame = 0; Curtain is not null; frame++)
        {
            Assert.True(Stage.Pointer.Locks.AreHeld);
            Assert.Equal(frame >= closing, hasEntered);
            Host.Step();
        }

        Assert.True(hasEntered);
        Assert.False(Stage.Pointer.Locks.AreHeld);
    }

    [Fact]
    public void Analytics_hears_of_the_way_into_a_level_and_of_the_way_out()
    {
        var events = Manager<GameEventLog>.Instance;
        ChangeTo("level");
        Assert.Equal(GameEventType.GAME_EVENT_LOADING_PROGRESS_LEVEL, LastOf(events));
        ChangeTo("map");
        Assert.Equal(GameEventType.GAME_EVENT_LOADING_PROGRESS_BACKROOM, LastOf(events));
        ChangeTo("level");
        // The way from the map into a level adds neither of the two events, so the last one is
        // still that of the way out.
        Assert.Equal(GameEventType.GAME_EVENT_LOADING_PROGRESS_BACKROOM, LastOf(events));
    }

    [Fact]
    public void A_change_to_the_same_state_does_nothing_at_all()
    {
        // The game is at home already. The callback would throw if it were called, and no curtain
        // may appear.
        Main.Game.ChangeState(StateInHome.Instance(), static () => throw new InvalidOperationException("must not be called"));
        Assert.Null(Curtain);
    }

    /// <summary>The second wish comes while the curtain of the first one closes.</summary>
    [Theory]
    [InlineData("home", "home")]
    [InlineData("home", "level")]
    [InlineData("level", "login")]
    [InlineData("login", "home")]
    public void A_hasty_player_ends_where_he_wanted_to_go_last(string first, string then)
    {
        ChangeTo("map");
        Main.Game.ChangeState(StateOf(first));
        // Ten frames are fewer than either curtain needs to close, so the second wish comes before
        // the first is fulfilled. With "login" first there is no curtain, and the second change
        // starts from the login.
        Host.Run(10);
        Main.Game.ChangeState(StateOf(then));
        Assert.True(Host.RunUntil(() => Curtain is null, 300));
        Assert.Same(StateOf(then), Main.Game.CurrentState);
        Assert.False(Stage.Pointer.Locks.AreHeld);
    }

    /// <summary>A window may open while the curtain closes, and the next place would lie over it.</summary>
    [Theory]
    [InlineData("home", "transaction")]
    [InlineData("home", "map")]
    [InlineData("map", "home")]
    public void What_opens_in_a_place_stays_behind_in_it(string from, string to)
    {
        if (from != "home")
            ChangeTo(from);
        Main.Game.ChangeState(StateOf(to));
        Host.Run(10);
        SetController.Open();
        // Proves that the window did open; otherwise its absence at the end would mean nothing.
        Assert.NotNull(Stage.Scene.FindFirst<SetController>());
        Assert.True(Host.RunUntil(() => Curtain is null, 120));
        Assert.Null(Stage.Scene.FindFirst<SetController>());
    }

    [Fact]
    public void A_state_that_fails_leaves_nobody_behind_the_curtain()
    {
        ExpectsProblems = true;
        // The callback fails in place of the state. The curtain has to go all the same, the locks
        // with it, and the game counts as being in the map.
        Main.Game.ChangeState(StateChapterMap.Instance(), static () => throw new InvalidOperationException("on purpose"));
        Assert.True(Host.RunUntil(() => Curtain is null, 120));
        Assert.True(Main.Game.IsInMap());
        Assert.False(Stage.Pointer.Locks.AreHeld);
    }

    [Fact]
    public void A_curtain_that_cannot_move_goes_at_once()
    {
        Main.Game.ChangeState(StateChapterMap.Instance());
        // Without its Animator the curtain can't play its movement. It must still go, within 51
        // frames, and release the pointer.
        Curtain!.Object.GetInTree<Animator>()!.Remove();
        Assert.True(Host.RunUntil(() => Curtain is null, ClosingFrames + 3));
        Assert.False(Stage.Pointer.Locks.AreHeld);
    }

    [Fact]
    public void Plain_loading_screens_go_as_they_came()
    {
        // Enter and Exit are called directly, past ChangeState, so only the loading screen itself
        // is tested.
        foreach (var state in new FSMState<Game.States.Game>[] { StateLoading.Instance(), StateLoading2.Instance() })
        {
            state.Enter(Main.Game);
            Play("until UIGameLoad");
            state.Exit(Main.Game);
            Play("gone UIGameLoad");
        }
    }

    [Fact]
    public void The_blueprint_closes_by_itself()
    {
        // The length is 0 as long as no blueprint is there, and is known only once it shows.
        Assert.Equal(0, UITransitionToBluePrintController.GetAnimationLength());
        Stage.Routines.Start(UITransitionToBluePrintController.StartAnimation());
        Play("until UITransitionToBluePrint");
        Assert.InRange(UITransitionToBluePrintController.GetAnimationLength(), 1, 2);
        Play("gone UITransitionToBluePrint 120");
    }

    /// <summary>
    /// Looked up anew at each use, so that the loops notice when the curtain is gone.
    /// </summary>
    private CurtainController? Curtain => Stage.Scene.FindFirst<CurtainController>();

    /// <summary>
    /// Passes over other events in the log, and throws if neither of the two has been sent.
    /// </summary>
    private static GameEventType LastOf(GameEventLog events) => events.Events
        .Select(static sent => sent.Type)
        .Last(static type => type is GameEventType.GAME_EVENT_LOADING_PROGRESS_LEVEL or GameEventType.GAME_EVENT_LOADING_PROGRESS_BACKROOM);

    /// <summary>
    /// The last arm takes "login" and each name not listed above it.
    /// </summary>
    private static FSMState<Game.States.Game> StateOf(string name) => name switch
    {
        "home" => StateInHome.Instance(),
        "map" => StateChapterMap.Instance(),
        "level" => StateTinyGame.Instance(),
        "transaction" => StateTransaction.Instance(),
        _ => StateLogin.Instance(),
    };

    /// <summary>
    /// Returns only when the curtain is gone, so the next change starts from a settled place.
    /// Without a curtain, as on the way to the login, there is nothing to wait for.
    /// </summary>
    private void ChangeTo(string state)
    {
        Main.Game.ChangeState(StateOf(state));
        Assert.True(Host.RunUntil(() => Curtain is null, 120));
    }
}
