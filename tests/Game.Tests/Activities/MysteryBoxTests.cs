/*
 * Checks the mystery box: wins in a row add up until the box gives a boost, which stays until a
 * level is lost. Most tests call the model's level hooks through Win, while those about windows
 * play a real level for the third win. A level has to be started before it is won or lost, because
 * the start takes the count out of the save and the result decides whether it returns. Tell opens
 * or ends a round under a given id.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Text;
using Quillo.Game.Activities.MysteryBox;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Activities;

/// <summary>How levels won in a row open the box, and how long its boost stays.</summary>
public sealed class MysteryBoxTests : HomeTest
{
    private const int Level = 2011;

    private static MysteryBoxActivityModel Box => Manager<MysteryBoxActivityModel>.Instance;

    private static StorageCookMysteryBoxActivity Save =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityMysteryBox[Box.StorageKey];

    [Fact]
    public void Three_wins_in_a_row_bring_a_boost_until_a_level_is_not_won()
    {
        Play("reach 2011");
        Tell("a");
        for (var wins = 0; wins < 3; wins++)
        {
            // Before the third win the count is 2 and there is no boost yet; the box opens at 3.
            Assert.Equal(wins, Box.WinLevelContinuousAmount);
            Assert.Empty(Box.GetActivedBuffs());
            Win();
        }

        var boost = Assert.Single(Box.GetActivedBuffs());
        Win();
        // A fourth win keeps the boost that was drawn and does not draw another.
        Assert.Equal([boost], Box.GetActivedBuffs());

        // The save holds no wins while a level runs: who ends the program in it begins anew.
        Box.OnLevelStart(Level);
        Assert.Equal([boost], Box.GetActivedBuffs());
        Assert.Equal(0u, Save.WinLevelContinuousAmount);
        Box.OnLevelLost(null!);
        // The loss clears both the count in the model and the boost.
        Assert.Equal((0, 0), (Box.WinLevelContinuousAmount, Box.GetActivedBuffs().Count));
    }

    [Fact]
    public void A_win_counts_no_more_when_the_event_has_ended_meanwhile_and_the_next_round_begins_anew()
    {
        Play("reach 2011");
        Tell("a");
        Win();
        Box.OnLevelStart(Level);
        // The event ends between the start and the win. The start has set the saved count to 0,
        // and the win must not write it back.
        Tell("a", end: -1);
        Box.OnLevelWon(null!);
        Assert.Equal(0u, Save.WinLevelContinuousAmount);
        Tell("b");
        Assert.Equal(0, Box.WinLevelContinuousAmount);
    }

    /// <summary>The last chance is smaller by one, so that of two equal ones at 1 the first always wins.</summary>
    [Theory]
    [InlineData("[1,2]", "[1,1]", new[] { 1 })]
    [InlineData("[3]", "[1]", new[] { 3 })]
    [InlineData("[1,2,3]", "[10,20,30]", new[] { 1, 2, 3 })]
    [InlineData("[1,2,3]", "[10,20]", new[] { 1, 2 })]
    [InlineData("[77]", "[10]", new int[0])]
    public void It_draws_among_the_boosts_that_the_player_knows(string types, string weights, int[] expected)
    {
        Play("reach 2011");
        // Edits the table as text: one win opens the box, and the case's boosts and weights
        // replace the usual ones. Replace changes nothing if a text is not found.
        EventRounds.Tell("MysteryBox", "a", change: table => table
            .Replace("\"MinWinLevelAmout\":3", "\"MinWinLevelAmout\":1", StringComparison.Ordinal)
            .Replace("[1,2,3,9]", types, StringComparison.Ordinal)
            .Replace("[30,25,20,25]", weights, StringComparison.Ordinal));
        var drawn = new HashSet<int>();
        // Each turn wins a boost and then loses a level to clear it, so there are 100 separate
        // draws. A boost with a chance of one in six would hardly be missing from all of them.
        for (var tries = 0; tries < 100; tries++)
        {
            Win();
            drawn.UnionWith(Box.GetActivedBuffs().Select(static boost => (int)boost));
            Box.OnLevelStart(Level);
            Box.OnLevelLost(null!);
        }

        // Compares the whole set, so a boost must come up if it can and stay away if it can't:
        // with weights [10,20] the third has none, and type 77 gives no boost.
        Assert.Equal(expected, drawn.Order());
    }

    [Fact]
    public void The_boost_of_the_box_is_in_the_level_for_free_and_would_be_lost()
    {
        Play("reach 2011");
        Tell("a");
        Win();
        Win();
        Play("level 2011\nuntil GameUI\nwait 100\nend won\nuntil MysteryBoxGetBuffReward 400\nwait 120\ntap MysteryBoxGetBuffReward/Root\ngone MysteryBoxGetBuffReward\nwait 60");
        var boost = Assert.Single(Box.GetActivedBuffs());
        // Counted after the box has given its boost and before the next level uses it; the same
        // number later shows that the player's own stock is not touched.
        var owned = Count(boost);
        Play("tap MiddleBG/close\nuntil UIDecorationMain/PlayButton 900\nlevel 2012\nuntil MysteryBoxGameUI 300\ngone MysteryBoxGameUI 300\nwait 10");
        var level = Main.Game.GetTinyGame().LvCollection!;
        Assert.True(level.IsHaveFreeBoost(boost));
        Assert.Equal(owned, Count(boost));
        // True means that a warning was opened. StayButton then closes it and the level goes on,
        // so it can be asked again.
        Assert.True(Box.WarnBeforeFailing(level, goBack: null, static () => { }));
        Play("wait 30\ntap MysteryBoxEnabledWarning/Root/StayButton\ngone MysteryBoxEnabledWarning");

        // Only one event warns, and tells what the others would take.
        EventRounds.Tell("HalloweenCandy");
        // The level keeps its counts under the name of the event type. Five sweets are put in by
        // hand to give the warning a second line.
        level.LevelResult.CurrentActivityCount[$"{EActivityType.OPS_EVENT_TYPE_HALLOWEEN_CANDY}"] = 5;
        Assert.True(ActivityUtils.WarnBeforeFailing(level, goBack: null, static () => { }));
        Assert.Equal("The raccoon would take his boost back.\n5 sweets would be lost.", new ObjectFinder(Stage).FindShown("MysteryBoxEnabledWarning/Root/Board/Text")!.Get<Label>()!.Text);
        Play("wait 30\ntap MysteryBoxEnabledWarning/Root/StayButton\ngone MysteryBoxEnabledWarning");
        // Without this the sweets would still be named in the next text.
        level.LevelResult.CurrentActivityCount.Clear();

        EventRounds.Tell("ThanksGiving");
        Assert.True(ActivityUtils.WarnBeforeFailing(level, goBack: null, static () => { }));
        // The window is now the other event's, yet its text names the loss of the box's boost.
        Assert.Equal("The raccoon would take his boost back.", new ObjectFinder(Stage).FindShown("ThanksGivingDiscontinueWarning/Root/Board/Text")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Nobody_jumps_out_once_the_event_is_over()
    {
        Play("reach 2011");
        Tell("a");
        Win();
        Win();
        // Stops at the strip, before the reward window, so that the event can end in between. A
        // notice then comes in its place.
        Play("level 2011\nuntil GameUI\nwait 100\nend won\nuntil EventStrip 400");
        Tell("a", end: -1);
        Play("until Notice/notice 300\ngone MysteryBoxGetBuffReward");
    }

    /// <summary>
    /// Boosts are stored under their number as text, and one without an entry counts as 0.
    /// </summary>
    private static int Count(BoostTypeEnum boost) =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().BoostsData.GetValueOrDefault($"{(int)boost}");

    /// <summary>
    /// Calls the model alone, without playing a level, which keeps the hundred draws quick. The
    /// start must come before the win.
    /// </summary>
    private static void Win()
    {
        Box.OnLevelStart(Level);
        Box.OnLevelWon(null!);
    }

    private static void Tell(string id, int end = 1) => EventRounds.Tell("MysteryBox", id, end);
}
