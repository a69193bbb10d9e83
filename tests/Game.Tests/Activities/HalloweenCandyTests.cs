/*
 * Checks the Halloween candy event by telling its rounds through EventRounds, giving candies to
 * the shared model and reading back stages, rewards and notices. Candies finish stages, a finished
 * stage is claimed for gems and water, and the final reward opens once the stages are claimed.
 * Some tests call the model directly, others tap through the garden or a running level with Play
 * scripts. Rounds are told after level 2011 is reached, and another round id starts from zero.
 */
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Level.Host;
using Quillo.Game.States;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Activities;

/// <summary>How guests bring candies, and candies wake the garden.</summary>
public sealed class HalloweenCandyTests : HomeTest
{
    private static HalloweenCandyModel Candy => Manager<HalloweenCandyModel>.Instance;

    private static int Gems => Manager<DiamondModel>.Instance.DiamondNumber;

    [Fact]
    public void Pumpkins_wake_in_any_order_and_the_golden_one_last()
    {
        Play("reach 2011");
        EventRounds.Tell("HalloweenCandy", "a");
        Candy.AddScoreCount(30, 2011);
        Assert.Equal("FIHISH FIHISH DOING DOING DOING DOING", States());
        // Thirty candies finish the first two stages, so the third is still DOING and its claim is
        // refused.
        Assert.False(Candy.ClaimStageReward(Candy.Stages[2]));
        // Read right before the claim that succeeds, so that the difference of 5 is the pay of
        // this stage.
        var gems = Gems;
        Assert.True(Candy.ClaimStageReward(Candy.Stages[1]));
        Assert.False(Candy.ClaimStageReward(Candy.Stages[1]));
        Assert.Equal((5, Candy.Stages[1].Water), (Gems - gems, Candy.HasWater));
        Assert.Equal("FIHISH CLAIMED DOING DOING DOING DOING", States());

        Candy.AddScoreCount(1000, 2011);
        foreach (var stage in Candy.Stages)
        {
            // Refused six times, the last time with the sixth stage alone unclaimed. The second
            // stage was claimed above, so its claim in this loop is refused again and the result
            // is ignored.
            Assert.False(Candy.ClaimFinalReward());
            Candy.ClaimStageReward(stage);
        }

        // Without this the notice below would still be due, because the garden would count as
        // unknown whatever was claimed.
        Candy.OpenedWindow = true;
        Assert.True(Candy.HasClaimingBox);
        Assert.True(Candy.ClaimFinalReward());
        Assert.False(Candy.ClaimFinalReward());
        Assert.False(Candy.HasClaimingBox);
        Assert.False(Candy.CheckActivityNoticePop(closed: null));

        EventRounds.Tell("HalloweenCandy", "b");
        Assert.Equal((0, 0), (Candy.CandyCount, Candy.HasWater));
        Assert.True(Candy.CheckActivityNoticePop(closed: null));
    }

    /// <summary>The ghost comes, and later pours a pumpkin's light: the player need not wait for either.</summary>
    [Fact]
    public void The_garden_answers_while_the_ghost_is_busy()
    {
        const string Garden = "HalloweenCandyCollectMain/Root";
        Play("reach 2011");
        EventRounds.Tell("HalloweenCandy", "a");
        Candy.AddScoreCount(30, 2011);
        Candy.OpenWindow("HalloweenCandyCollectMain");
        Play($"wait 40\ntap {Garden}/Close\ngone {Garden} 60");

        Candy.OpenedWindow = true;
        Candy.OpenWindow("HalloweenCandyCollectMain");
        Play($"""
            wait 40
            {Wake(1)}
            {Wake(2)}
            tap {Garden}/Close
            gone {Garden} 60
            """);
        Assert.Equal("CLAIMED CLAIMED DOING DOING DOING DOING", States());

        // Raw strings lose the indentation of their closing quotes, so these commands start at
        // column zero when they are put into the outer script.
        static string Wake(int pumpkin) => $"""
            tap {Garden}/Pumpkins/Stage{pumpkin}/UseCandyButton
            until HalloweenCandyReward/Root 120
            wait 150
            tap HalloweenCandyReward/Root
            gone HalloweenCandyReward/Root
            wait 10
            """;
    }

    [Fact]
    public void It_is_announced_until_the_player_has_candies_and_knows_the_garden()
    {
        Play("reach 2011");
        EventRounds.Tell("HalloweenCandy", "a", end: 99);
        Assert.True(Candy.CheckActivityNoticePop(closed: null));
        Candy.AddScoreCount(1, levelId: 2011);
        Assert.True(Candy.CheckActivityNoticePop(closed: null));
        Candy.OpenedWindow = true;
        Assert.False(Candy.CheckActivityNoticePop(closed: null));
    }

    /// <summary>
    /// Both ends belong to the range: "1011,1099" holds 1011 and 1099. An upper end of -1 leaves it
    /// open, so "2001,-1" holds 5011, while a single number holds nothing, not even itself.
    /// </summary>
    [Theory]
    [InlineData("1011,1099", 1011, true)]
    [InlineData("1011,1099", 1099, true)]
    [InlineData("1011,1099", 1101, false)]
    [InlineData("2001,-1", 5011, true)]
    [InlineData("2001,-1", 1011, false)]
    [InlineData("2001", 2001, false)]
    public void A_range_of_levels_has_two_ends(string range, int level, bool expected) =>
        Assert.Equal(expected, new HalloweenCandyLevelProbabilityConfig { LevelRange = range }.Holds(level));

    [Theory]
    [InlineData("won", true)]
    [InlineData("burnt", false)]
    public void Only_a_won_level_brings_its_candies_even_when_the_night_has_ended(string outcome, bool keeps)
    {
        Play("reach 2011\nupgrade 1");
        // Replace returns the text unchanged if "0.15" is not in it, so a changed table would
        // quietly leave the old value.
        EventRounds.Tell("HalloweenCandy", "a", change: static table => table.Replace("0.15", "0.5", StringComparison.Ordinal));
        Play("robot on\nlevel 2011\nuntil HalloweenCandyGameUI 900\nwait 1500");
        var brought = Main.Game.GetTinyGame().LvCollection!.GetCurrentActivityCount(Candy.ActivityType);
        Assert.True(brought > 0, "Nobody has brought candies.");
        Assert.Equal(0, Candy.CandyCount);
        // The event ends while the level still runs, with its candies counted in the level and
        // none yet in the model.
        EventRounds.Tell("HalloweenCandy", "a", end: -1);
        Play($"robot off\nend {outcome}\nwait 300");
        Play(keeps ? "tap MiddleBG/close\nuntil UIDecorationMain/PlayButton 900" : "wait 10");
        // For a burnt level this must be false, which a count of 0 gives because brought was
        // checked to be above 0.
        Assert.Equal(keeps, Candy.CandyCount >= brought);
    }

    private static string States() => string.Join(' ', Candy.Stages.Select(Candy.GetStageBoxState));
}
