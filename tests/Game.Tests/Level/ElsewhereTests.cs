/*
 * Takes the window's focus away in two levels of the running game and compares the level's clock
 * before and after. The clock must stand still without focus and go on afterwards. Level 1011 does
 * so without a Pause window, level 1021 opens one.
 */
using Quillo.Game.Level;
using Quillo.Game.Level.Host;
using Quillo.Game.States;

namespace Quillo.Game.Tests.Level;

/// <summary>The player looks at another window.</summary>
public sealed class ElsewhereTests : WholeGameTest
{
    private static MyTinyGame Level => Main.Game.GetTinyGame();

    [Fact]
    public void A_level_waits_until_the_player_is_back()
    {
        Play("""
            until Login/PlayButton
            tap Login/PlayButton
            until UIDecorationMain/PlayButton
            level 1011
            until GameUI
            wait 240
            """);

        // The first level has no break.
        Stage.Focus(false);
        // Read once focus has gone, so that the later comparison can be exact.
        var time = Level.SceneTotalElapseTime;
        Play("wait 120\ngone Pause");
        Assert.Equal((time, false), (Level.SceneTotalElapseTime, Level.IsPause));
        Stage.Focus(true);
        Play("wait 120");
        Assert.True(Level.SceneTotalElapseTime > time + 1);

        Play("level 1021\nuntil GameUI\nwait 240");
        time = Level.SceneTotalElapseTime;
        Stage.Focus(false);
        // Continuing without focus does not help: the window has to come back after the tap.
        Play("""
            until Pause/Button/ContinueButton
            wait 30
            tap Pause/Button/ContinueButton
            wait 60
            until Pause/Button/ContinueButton
            """);
        Assert.Equal((time, true), (Level.SceneTotalElapseTime, Level.IsPause));
        Stage.Focus(true);
        Play("wait 30\nkey Escape\ngone Pause\nwait 10");
        Assert.True(Level.SceneTotalElapseTime > time);
    }
}
