/*
 * Plays lost levels at home and checks which window follows: the starter pack after the first
 * defeat, and the box SeeADSGetBox after later ones. Lose holds the script of one defeat, from the
 * start of the level to the closed result window, and is placed inside the longer scripts.
 */
using Quillo.Game.Tests.UI;
using Quillo.Game.World;
using Quillo.Services;

namespace Quillo.Game.Tests.Offers;

public sealed class StarterPackTests : HomeTest
{
    [Fact]
    public void Whoever_has_lost_a_level_is_offered_the_pack_once_and_else_the_box()
    {
        // It has greeted them already.
        Play($"""
            reach 2041
            until StarterPack/SpecialOffer 300
            {Lose}
            until StarterPack/SpecialOffer 900
            wait 60
            key Escape
            gone StarterPack
            wait 300
            gone SeeADSGetBox
            """);

        // The box, whose place it has taken, comes after its pause, and again after the next one for who has declined it.
        foreach (var _ in (int[])[1, 2])
        {
            // An hour passes before each defeat, so the box is due again. The wait after closing
            // it shows that the pack does not follow.
            Play($"""
                clock 3600
                {Lose}
                until SeeADSGetBox 900
                wait 60
                key Escape
                wait 300
                gone StarterPack
                """);
        }

        // Winning a level must clear the mark of the defeat, or the player would still count as a
        // loser at home.
        Play("level 2041\nuntil GameUI\nwait 100\nend won\nuntil LevelCompletedUI\nwait 200\ntap MiddleBG/close\nuntil UIDecorationMain/PlayButton 900");
        Assert.False(Manager<ClientMgr>.Instance.IsAfterDefeat);
    }

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);

    private static string Lose => """
        level 2041
        until GameUI
        wait 100
        end far
        until Retry/RetryButton 900
        wait 100
        tap LevelFailedUI/ui/close
        """;
}
