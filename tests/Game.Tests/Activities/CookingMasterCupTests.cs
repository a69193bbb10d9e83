/*
 * Climbs the cup's stages by playing levels from start to end, or by jumping ahead with
 * DebugReach, and checks the level index, the gifts and the windows on the way. Begin must come
 * first, as it unlocks the cup and starts a round. Start and Win are script pieces that tests run
 * alone or put before further steps.
 */
using Quillo.Game.Activities.CookingMasterCup;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Activities;

/// <summary>How the stairs are climbed, and how one falls down again.</summary>
public sealed class CookingMasterCupTests : HomeTest
{
    /// <summary>
    /// The empty last line ends the text with a line break, so steps appended to it begin on a line
    /// of their own.
    /// </summary>
    private const string Start = """
        open CookingMasterCup/CookingMasterCupLevelProperty
        wait 20
        tap CookingMasterCupLevelProperty/Root/PlayButton
        until GameUI/TopGameUI 3000
        wait 100

        """;

    private const string Win = Start + """
        end won
        until CookingMasterCupWin/Root/Button
        gone TapShield
        tap CookingMasterCupWin/Root/Button
        until CookingMasterCupLevelProperty/Root/PlayButton 3000
        wait 20
        """;

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    [Fact]
    public void Five_won_levels_in_a_row_earn_a_gift_and_a_lost_one_starts_the_stage_again()
    {
        Begin();
        Play(Win);
        Play(Win);
        Assert.Equal(2, Cup.LevelIndex);
        Assert.False(Manager<ClientMgr>.Instance.IsAfterDefeat);

        // Whoever closes the game in the middle of a level finds the stage at its start.
        Play(Start);
        // LevelIndex, where the stage would go on, falls to 0 as soon as the level starts, while
        // CurLevelIndex still names the third level being played. A win sets the first one forward
        // again.
        Assert.Equal((0, 2), (Cup.LevelIndex, Cup.CurLevelIndex));
        Play("""
            key Escape
            until CookingMasterCupWarning
            wait 20
            tap CookingMasterCupWarning/Root/StayButton
            gone CookingMasterCupWarning
            end lost
            until Moreguest
            gone TapShield
            tap Moreguest/Main/close
            until CookingMasterCupFailed
            gone TapShield
            tap CookingMasterCupFailed/Root/Buttons/YesButton
            until CookingMasterCupLevelProperty/Root/PlayButton 3000
            """);
        Assert.Equal(0, Cup.LevelIndex);
        Assert.True(Manager<ClientMgr>.Instance.IsAfterDefeat);

        for (var won = 0; won < CookingMasterCupActivityModel.LevelsOfStage; won++)
            Play(Win);
        Assert.True(Cup.CanReceiveCurStageReward);
        var coins = Manager<CoinModel>.Instance.CoinNumber;
        // The button that otherwise starts a level now hands out the gift, since the stage is
        // complete.
        Play("wait 60\ntap CookingMasterCupLevelProperty/Root/PlayButton\nuntil CookingMasterCupReward\nwait 60\ntap CookingMasterCupReward/Root\ngone CookingMasterCupReward");
        Assert.Equal(Cup.GetGift(1)!.Rewards[0].Count, Manager<CoinModel>.Instance.CoinNumber - coins);
        // A gift is given once; asking again brings an empty list.
        Assert.Empty(Cup.ReceiveCurStageReward());
    }

    [Fact]
    public void The_last_gift_ends_the_cup_for_the_player()
    {
        Begin();
        // Levels are counted from 0 through all stages, so this index lies one behind the last
        // level and has the id 0.
        Assert.Equal(0, Cup.GetLevelId(Cup.StageCount * CookingMasterCupActivityModel.LevelsOfStage));
        for (var stage = 1; stage <= Cup.StageCount; stage++)
        {
            // The cup must stay open up to the last gift, whichever stage was reached before.
            Assert.True(Cup.IsActivityOpened);
            Cup.DebugReach(stage * CookingMasterCupActivityModel.LevelsOfStage);
            Assert.NotEmpty(Cup.ReceiveCurStageReward());
        }

        Assert.False(Cup.IsActivityOpened);
    }

    [Fact]
    public void Who_wins_the_last_level_of_a_stage_after_the_end_gets_its_gift()
    {
        Begin();
        Cup.DebugReach(CookingMasterCupActivityModel.LevelsOfStage - 1);
        // The clock passes the end of the round while the level is being played. The win still
        // completes the stage, and its gift comes in a window of its own.
        Play(Start + """
            clock 3700
            end won
            until CookingMasterCupWin/Root/Button
            gone TapShield
            tap CookingMasterCupWin/Root/Button
            until LatePrize 3000
            """);
        Assert.Equal((false, 1), (Cup.IsActivityOpened, Cup.ReceivedCnt));
    }

    [Theory]
    [InlineData(0, "CookingMasterCupFailed")]
    [InlineData(CookingMasterCupActivityModel.LevelsOfStage - 1, "Moreguest/Main")]
    public void Only_the_last_level_of_a_stage_is_worth_saving_after_the_end(int won, string window)
    {
        Begin();
        // With 0 won, a loss after the end leads straight to the failed window. With one level
        // missing, a second chance is still offered, because the gift can still be won.
        Cup.DebugReach(won);
        Play($"{Start}clock 3700\nend lost\nuntil {window}");
    }

    private void Begin()
    {
        // The level is reached before the round is told, so the cup can open at once.
        Play("reach 2011");
        EventRounds.Tell("CookingMasterCup", "cup");
    }
}
