/*
 * Checks the level rush: a won level begins a timed round, further wins bring stars, and enough
 * stars earn a prize. Most of the tests start with Begin, which tells the event, wins a level and
 * makes sure that a round with its full time is open. Win plays a level through the real windows
 * back to the home, so calls can follow one another. Time is moved with clock commands, and short
 * waits let the model notice the change before it is checked.
 */
using Quillo.Game.Activities.LevelRush;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Activities;

/// <summary>How a round begins, is won or lost, and makes room for the next one.</summary>
public sealed class LevelRushTests : HomeTest
{
    private static LevelRushActivityModel Rush => Manager<LevelRushActivityModel>.Instance;

    /// <summary>
    /// Looks the record up under the current key at each use, so a test sees what is saved now. It
    /// needs an existing record.
    /// </summary>
    private static StorageCookLevelRushActivity Save =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityLevelRush[Rush.StorageKey];

    /// <summary>
    /// Lower ends belong to a group and upper ends do not: bank 499 with level 3000 falls out of
    /// group 2, as does bank 500, while bank 0 with level 2000 is in. Group 1 has -1 everywhere and
    /// would fit everybody, yet it is taken only when group 2 does not fit.
    /// </summary>
    [Theory]
    [InlineData(100, 2011, 2)]
    [InlineData(500, 2011, 1)]
    [InlineData(499, 3000, 1)]
    [InlineData(0, 1999, 1)]
    [InlineData(0, 2000, 2)]
    public void The_first_group_is_only_for_whom_no_other_one_holds(int bank, int level, int expected)
    {
        var tables = new LevelRushTables
        {
            UserGroup =
            [
                new LevelRushUserGroupConfig { Id = 1, MinBank = -1, MaxBank = -1, MinLevel = -1, MaxLevel = -1 },
                new LevelRushUserGroupConfig { Id = 2, MinBank = 0, MaxBank = 500, MinLevel = 2000, MaxLevel = 3000 },
            ],
        };
        Assert.Equal(expected, tables.FindGroup(bank, level)!.Id);
    }

    [Fact]
    public void A_won_level_begins_a_round_and_enough_of_them_earn_its_prize_once()
    {
        Begin();
        Rush.OpenHelp();
        // The first tap comes too early to close the help, which must still be there afterwards;
        // the second one closes it.
        Play("wait 40\ntap 40 700\nwait 30\nuntil LevelRushHelp/Root\ntap 40 700\ngone LevelRushHelp");
        var round = Rush.GetActiveLevelRushConfig()!;
        // Brings StarTarget - 1 stars, one for each win. The win in Begin opened the round and
        // gave no star itself.
        for (var stars = 1; stars < round.StarTarget; stars++)
            Win(2011 + (stars * 10));
        Assert.Equal(round.StarTarget - 1, Rush.Stars);
        // Stops at the window of the completed level instead of using Win, so that the gems can be
        // read before the prize is paid.
        Play("level 2012\nuntil GameUI\nwait 100\nend won\nuntil LevelCompletedUI\nwait 200");
        var gems = Manager<DiamondModel>.Instance.DiamondNumber;

        Play("tap NextButton\nuntil LevelRushReward 300\nwait 60");
        // The claim is already saved while the reward window is still open, before the player taps
        // it away.
        Assert.True(Save.Claimed);
        Assert.False(Rush.IsActivityOpened);
        Play("tap LevelRushReward/Root\ngone LevelRushReward\nuntil UIDecorationMain/PlayButton 900");
        Assert.Equal(round.Rewards[0].Count, Manager<DiamondModel>.Instance.DiamondNumber - gems);
        Assert.False(Rush.CheckClaimReward(null));
    }

    [Fact]
    public void A_level_begun_in_time_counts_and_the_next_day_brings_another_round()
    {
        Begin();
        // The clock jumps by the whole time limit while the level runs. The star still counts, and
        // the round is closed afterwards.
        Play($"level 2021\nuntil GameUI\nwait 100\nclock +{Rush.GetActiveLevelRushConfig()!.TimeLimit}\nend won\nuntil LevelCompletedUI\nwait 200\ntap MiddleBG/close\nuntil UIDecorationMain/PlayButton 900");
        Assert.Equal(1, Rush.Stars);
        Assert.False(Rush.IsActivityOpened);
        Play("clock +86400\nwait 70");
        // The same id keeps the event and its record, so the next round is number 2 and not a
        // first one.
        EventRounds.Tell("LevelRush", "a", end: 2);
        Play("wait 70");
        Assert.Null(Rush.GetActiveLevelRushConfig());
        Assert.False(Rush.LevelPassed);
        Win(2031);
        Play("wait 70");
        // The win that opens the second round brings no star to it either.
        Assert.Equal((2, 0), (Save.Round, Rush.Stars));
    }

    /// <summary>Who has lost a round reads whether there will be another one.</summary>
    [Fact]
    public void Another_round_is_promised_only_when_the_event_has_time_for_it()
    {
        Begin();
        // The third argument is the end in hours from now. With 72 hours left another round fits,
        // with 4 it does not, and -1 means that the event is over.
        foreach (var (hours, expected) in new[] { (72, true), (4, false), (-1, false) })
        {
            EventRounds.Tell("LevelRush", "a", hours, rewards: 48);
            // The hours stand on both sides so that a failure shows which case it was.
            Assert.Equal((hours, expected), (hours, Rush.HasNextRound));
        }
    }

    [Fact]
    public void Without_a_delivery_nothing_is_kept()
    {
        Assert.False(Rush.TryPopEnd(closed: null));
        // Reads the whole dictionary, since Save would look for a record that must not exist here.
        Assert.Empty(Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityLevelRush);
    }

    /// <summary>Its levels bring no flag.</summary>
    [Fact]
    public void No_round_begins_when_only_the_food_street_has_levels_left()
    {
        Play("reach 2011");
        // Passes the levels of the maps outside the food street, so that just the street's own are
        // left.
        foreach (var map in Manager<WorldConfigManager>.Instance.WorldConfigs.SelectMany(static world => world.MapConfigs).Where(static map => !map.IsFs))
        {
            foreach (var level in Manager<MapConfigManager>.Instance.MapConfigDict[map.MapId].CopyConfigs)
                CommonUtils.LevelPassed(level.LevelId);
        }

        EventRounds.Tell("LevelRush", "a", end: 48);
        Rush.DebugBeginRound();
        Assert.Null(Rush.GetActiveLevelRushConfig());
    }

    /// <summary>The round outlasts the event, which does not run in the street at all.</summary>
    [Fact]
    public void Levels_of_the_food_street_bring_no_flag()
    {
        Begin();
        // The event ended an hour ago but its rewards last 48 hours, and so the running round
        // stays open.
        EventRounds.Tell("LevelRush", "a", end: -1, rewards: 48);
        Assert.True(Rush.IsActivityOpened);
        Manager<FSModel>.Instance.IsInFSHome = true;
        Assert.False(Rush.IsActivityOpened);
        Manager<FSModel>.Instance.IsInFSHome = false;
    }

    [Fact]
    public void The_time_of_a_round_goes_on_in_a_save_from_before_clocks_waited()
    {
        Play("reach 2011");
        EventRounds.Tell("LevelRush", "a", end: 48);
        // This record has a start time and no other sign of a clock. The start is in milliseconds
        // and TimeLimit in seconds: 600,000 ms ago leaves TimeLimit - 600 seconds.
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityLevelRush[Rush.StorageKey] =
            new StorageCookLevelRushActivity { LevelRushConfigId = 1, LevelRushActiveTime = Clock.ServerNow - 600_000 };
        Assert.Equal((Rush.GetActiveLevelRushConfig()!.TimeLimit - 600) * 1000, (int)Rush.GetLevelRushLeftTime());
    }

    [Fact]
    public void A_delivery_that_came_too_late_is_told()
    {
        Begin();
        Play($"clock +{Rush.GetActiveLevelRushConfig()!.TimeLimit + 1}\nwait 70");
        TakeDailyGift();
        Manager<PopUIManager>.Instance.BindUiPop();
        Play("until LevelRushFailed 300");
    }

    /// <summary>Who goes straight on after a win hears of the round only later, and has lost none that they never heard of.</summary>
    [Fact]
    public void A_delivery_is_told_after_its_first_win_too_and_is_lost_only_when_it_was()
    {
        Begin(isTold: false);
        Win(2021);
        // Time runs although the player has not been told of the round.
        Assert.True(Rush.GetLevelRushLeftTime() < Rush.GetActiveLevelRushConfig()!.TimeLimit * 1000L);
        Assert.Equal((1, false), (Rush.Stars, Save.IsKnown));
        Play($"clock +{Rush.GetActiveLevelRushConfig()!.TimeLimit + 1}\nwait 70");
        Assert.False(Rush.TryPopEnd(closed: null));

        // Turns the clock back by the same amount, which makes the round run again, now to be
        // announced.
        Play($"clock -{Rush.GetActiveLevelRushConfig()!.TimeLimit + 1}\nwait 70");
        Assert.True(Rush.CheckActivityNoticePop(closed: null));
        // The first call has announced the round and made it known, so the second finds nothing to
        // tell, and the loss below is told.
        Assert.False(Rush.CheckActivityNoticePop(closed: null));
        Play($"clock +{Rush.GetActiveLevelRushConfig()!.TimeLimit + 1}\nwait 70");
        Assert.True(Rush.TryPopEnd(closed: null));
    }

    /// <summary>
    /// The event alone opens no round; the win does. The time is still full after the wait, so it
    /// has not begun to run. Without Introduce the round stays unknown, and its loss would not be
    /// told.
    /// </summary>
    private void Begin(bool isTold = true)
    {
        Play("reach 2011");
        EventRounds.Tell("LevelRush", "a", end: 48);
        Play("wait 70");
        Assert.False(Rush.IsActivityOpened);
        Win(2011);
        Play("wait 70");
        Assert.True(Rush.IsActivityOpened);
        Assert.Equal(Rush.GetActiveLevelRushConfig()!.TimeLimit * 1000, (int)Rush.GetLevelRushLeftTime());
        if (isTold)
            Rush.Introduce();
    }

    private void Win(int level) =>
        Play($"level {level}\nuntil GameUI\nwait 100\nend won\nuntil LevelCompletedUI\nwait 200\ntap MiddleBG/close\nuntil UIDecorationMain/PlayButton 900");
}
