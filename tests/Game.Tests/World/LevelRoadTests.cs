/*
 * Asks for two levels in a row from the login screen and checks that the later request decides
 * which level runs.
 */
using Quillo.Game.Level.Host;
using Quillo.Game.States;

namespace Quillo.Game.Tests.World;

public sealed class LevelRoadTests : WholeGameTest
{
    /// <summary>
    /// Can be read only while a level is running.
    /// </summary>
    private static int Level => Main.Game.GetTinyGame().LvCollection!.LevelId;

    [Fact]
    public void A_script_plays_levels_from_wherever_the_game_is()
    {
        Play("""
            until Login/PlayButton
            level 1011
            level 1021
            wait 120
            until GameUI
            """);
        Assert.Equal(1021, Level);
        Play("gone Login");
    }
}
