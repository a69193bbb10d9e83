/*
 * Takes the player through the main places of the game, login, home, street and level, and asks
 * Main.Game after each step where he is. The first test goes the way by taps on the real windows;
 * the others call ChangeState themselves to look at the pointer's locks and the curtain during a
 * change.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;

namespace Quillo.Game.Tests.Start;

public sealed class SpineTests : WholeGameTest
{
    [Fact]
    public void The_player_gets_from_the_front_to_home_street_and_level_and_back()
    {
        Assert.Equal(SceneType.Non, SceneFsm.Instance.GetPreSceneType());
        Play("""
            until Login/PlayButton
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            """);
        Assert.True(Main.Game.IsInHome());

        GlobalSystem<LevelManager>.Instance.GetRoomLevel(10002)!.Open();
        // The room opened above offers the way to the street through MsgUI. The last step waits
        // for the curtain to go, so that the change is over when the state is asked.
        Play("""
            until MsgUI/BtnRoomList
            wait 30
            tap MsgUI/BtnRoomList
            until GameLevelSelectionMain/BackButton
            gone UITransitionToBrush
            """);
        Assert.True(Main.Game.IsInMap());

        Play("""
            tap GameLevelSelectionMain/BackButton
            until UIDecorationMain/PlayButton
            gone UITransitionToBrush
            tap UIDecorationMain/PlayButton
            until LevelProperty/ROOT
            wait 30
            tap LevelProperty/ROOT/LevelToggleList/InformationGroup/State1/PlayButton
            until UITransitionToCar
            gone UITransitionToCar
            """);
        Assert.True(Main.Game.IsInTinyGame());
        Assert.Contains(Sent(), type => type == GameEventType.GAME_EVENT_LOADING_PROGRESS_LEVEL);
    }

    [Fact]
    public void Touch_is_dead_from_the_cover_to_the_end_of_the_clearing()
    {
        Play("""
            until Login/PlayButton
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            """);
        Main.Game.ChangeState(StateChapterMap.Instance());
        var dead = 0;
        // Steps frame by frame and counts until the last lock is released. If the change didn't
        // lock the pointer at all, the count would be 0 and fall out of the range too.
        while (Stage.Pointer.Locks.AreHeld)
        {
            dead++;
            Host.Step();
        }

        Assert.InRange(dead, 84, 90);
        Assert.Null(Stage.Scene.FindFirst<Quillo.Game.States.Curtains.CurtainController>());
        Assert.True(Main.Game.IsInMap());
    }

    [Fact]
    public void Back_to_the_login_there_is_no_curtain()
    {
        Play("""
            until Login/PlayButton
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            """);
        Main.Game.ChangeState(StateLogin.Instance());
        // No frame has run since the change: without a curtain the home is left within the call.
        Assert.False(Main.Game.IsInHome());
        Assert.False(Stage.Pointer.Locks.AreHeld);
    }

    private static IEnumerable<GameEventType> Sent() => Manager<GameEventLog>.Instance.Events.Select(sent => sent.Type);
}
