/*
 * Takes levels through the win streak and checks its count, its boosts and what the save holds
 * meanwhile. A test reaches level 2011, tells the game of a round, and then either reports starts
 * and outcomes to the model itself or plays a level on the stage. Starting a level sets the saved
 * count to zero and the outcome settles it, so a start has to come before a win or a loss.
 */
using Quillo.Game.Activities.WinStreak;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.Tests.UI;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Activities;

/// <summary>How levels won in a row bring boosts, and how they are lost.</summary>
public sealed class WinStreakTests : HomeTest
{
    private const int Level = 2011;

    /// <summary>
    /// Compared in order with GetActivedBuffs, so the sequence matters as well as the members.
    /// </summary>
    private static readonly BoostTypeEnum[] Boosts = [BoostTypeEnum.E_SupperCook, BoostTypeEnum.E_InstantCook, BoostTypeEnum.E_AddComboTime];

    private static WinStreakActivityModel Streak => Manager<WinStreakActivityModel>.Instance;

    /// <summary>
    /// Looks the record up anew on each read, by the key of the present round. A reference kept
    /// from before could miss a save that ReplaceWith has put in.
    /// </summary>
    private static StorageCookWinStreakActivity Save =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityWinStreak[Streak.StorageKey];

    [Fact]
    public void Three_wins_in_a_row_bring_boosts_until_a_level_is_not_won()
    {
        Play("reach 2011");
        EventRounds.Tell("WinStreak", "a");
        // The checks come before the win, so they see 0, 1 and 2 wins without boosts; the third
        // win brings them.
        for (var wins = 0; wins < 3; wins++)
        {
            Assert.Equal(wins, Streak.WinLevelContinuousAmount);
            Assert.Empty(Streak.GetActivedBuffs());
            Win();
        }

        Assert.Equal(Boosts, Streak.GetActivedBuffs());
        Win();
        Assert.Equal(4, Streak.WinLevelContinuousAmount);

        // The save holds no wins while a level runs: who ends the program in it begins anew.
        Streak.OnLevelStart(Level);
        Assert.Equal(Boosts, Streak.GetActivedBuffs());
        Assert.Equal(0u, Save.WinLevelContinuousAmount);
        Streak.OnLevelLost(null!);
        Assert.Equal((0, 0), (Streak.WinLevelContinuousAmount, Streak.GetActivedBuffs().Count));
    }

    /// <summary>Another device has taken over the account, say.</summary>
    [Fact]
    public void Whoever_is_taken_out_of_a_running_level_has_not_won_it()
    {
        Play("reach 2011");
        EventRounds.Tell("WinStreak", "a");
        Win();
        Play("level 2011\nuntil GameUI\nwait 100");
        // Called in the middle of the level, with no outcome reported by the test. The one win
        // from before must be gone afterwards.
        Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm());
        Play("gone GameUI\nuntil UIDecorationMain/PlayButton 900");
        Assert.Equal(0, Streak.WinLevelContinuousAmount);
    }

    /// <summary>The game was minimised in the middle of a level, and its player has won elsewhere.</summary>
    [Fact]
    public void A_streak_that_comes_from_another_computer_is_not_lost_with_the_level_that_runs_here()
    {
        Play("reach 2011");
        EventRounds.Tell("WinStreak", "a");
        Win();
        Win();
        var storage = Manager<StorageManager>.Instance;
        // Set before the copy is taken, so that the save here and the one from elsewhere name the
        // same player.
        storage.GetStorage<StorageCommon>().PlayerId = 1;
        var elsewhere = storage.ToJson();
        // Lowered after the copy with 2 wins was made, so a 2 seen later can only have come from
        // the copy.
        Save.WinLevelContinuousAmount = 1;
        Play("level 2011\nuntil GameUI\nwait 100");
        // The copy gets a version one above the local one. It arrives while the level runs, and
        // the streak must show its 2 at once.
        storage.ReplaceWith(elsewhere, storage.Versions.LocalVersion + 1);
        Assert.Equal(2, Streak.WinLevelContinuousAmount);
        Play("until Notice/notice\nwait 60\ntap notice/ButtonObject/RetryButton\nuntil Login/PlayButton 900");
        // Leaving the level through the notice must not count as a loss against the new save:
        // record and model both keep 2.
        Assert.Equal((2u, 2), (Save.WinLevelContinuousAmount, Streak.WinLevelContinuousAmount));
    }

    [Fact]
    public void A_round_that_ends_during_a_level_leaves_nothing_to_the_next_one()
    {
        Play("reach 2011");
        EventRounds.Tell("WinStreak", "a");
        Win();
        Streak.OnLevelStart(Level);
        EventRounds.Tell("WinStreak", "b");
        // The level began in round a with one win behind it and is won in round b. A streak
        // carried over would read 2; the new round has this win alone.
        Streak.OnLevelWon(null!);
        Assert.Equal(1, Streak.WinLevelContinuousAmount);
    }

    [Fact]
    public void Nobody_is_asked_to_stay_for_wins_that_come_too_late()
    {
        Play("reach 2011");
        EventRounds.Tell("WinStreak");
        Play("level 2011\nuntil GameUI\nwait 100\nclock +3550");
        // The round is still open here, so the missing warning is due to the little time left and
        // not to a closed event.
        Assert.True(Streak.IsActivityOpened);
        Assert.False(Streak.WarnBeforeFailing(Main.Game.GetTinyGame().LvCollection!, goBack: null, static () => { }));
    }

    /// <summary>The server is slow to tell of events, and the player is in a level at once.</summary>
    [Fact]
    public void A_level_begun_before_the_event_has_come_adds_to_the_streak_or_ends_it()
    {
        Play("reach 2011");
        EventRounds.Tell("WinStreak", "a");
        Win();
        StartBeforeItComes();
        Streak.OnLevelWon(null!);
        Assert.Equal(2, Streak.WinLevelContinuousAmount);
        StartBeforeItComes();
        Streak.OnLevelLost(null!);
        Assert.Equal(0, Streak.WinLevelContinuousAmount);

        // An end of -1 lies in the past, so the level starts while no round is open. The same
        // round is then told again, before the outcome of the level is reported.
        static void StartBeforeItComes()
        {
            EventRounds.Tell("WinStreak", "a", end: -1);
            Streak.OnLevelStart(Level);
            EventRounds.Tell("WinStreak", "a");
        }
    }

    [Fact]
    public void Free_boosts_are_in_the_level_and_a_tap_on_one_pauses_it()
    {
        Play("reach 2011");
        EventRounds.Tell("WinStreak", "a");
        Win();
        Win();
        Win();
        // Waits until the window of the streak has come and gone, as the game must be running
        // before a tap can be seen to pause it.
        Play("level 2011\nuntil WinStreakGameUI 300\ngone WinStreakGameUI 300\nwait 10");
        var game = Main.Game.GetTinyGame();
        Assert.All(Boosts, boost => Assert.True(game.LvCollection!.IsHaveFreeBoost(boost)));
        Assert.False(game.IsPause);
        Play("tap Buff1/BUffImage/UnlimitedState\nuntil Notice\nwait 30");
        Assert.True(game.IsPause);
        Play("tap RetryButton\ngone Notice\nwait 5");
        Assert.False(game.IsPause);
    }

    /// <summary>
    /// Wins a level by telling the model alone, with none on the stage. The count rises by one if a
    /// round is open.
    /// </summary>
    private static void Win()
    {
        Streak.OnLevelStart(Level);
        Streak.OnLevelWon(null!);
    }
}
