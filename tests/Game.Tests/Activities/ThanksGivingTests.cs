/*
 * Plays the harvest festival, in which leaves buy cards, a number of cards opens a basket (a
 * stage), and the last basket ends the event. Cards are taken through Collect or bought through a
 * window, and stages are claimed by hand, by the window, or by PayRest once the festival is gone.
 * Cards and leaves are counted for each round, while the album keeps its cards across rounds.
 * Telling the same round id again with another end moves the player on in time without losing what
 * was collected.
 */
using Quillo.Game.Activities.ThanksGiving;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Level.Host;
using Quillo.Game.States;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Activities;

/// <summary>How leaves buy cards, cards open baskets, and the last basket ends the harvest festival.</summary>
public sealed class ThanksGivingTests : HomeTest
{
    private const string MainWindow = "ThanksGiving/ThanksGivingMainUI";

    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    private static GalleryActivityModelManager Albums => Manager<GalleryActivityModelManager>.Instance;

    private static int Gems => Manager<DiamondModel>.Instance.DiamondNumber;

    [Fact]
    public void The_next_festival_sells_and_counts_its_cards_anew()
    {
        Play("reach 2011");
        EventRounds.Tell("ThanksGiving", "spring");
        Assert.Equal((8, 1), (Festival.Leaves, Festival.FindCard(9014)!.ShowOrder));
        Collect(9);
        // Nine cards are enough for the first two baskets but not for the third.
        Assert.False(Festival.CanStageBeClaimed(3));
        Festival.ClaimStage(1);
        // The same round again, now over but with time left for rewards; the second basket can
        // still be claimed in it.
        EventRounds.Tell("ThanksGiving", "spring", end: -1, rewards: 9);
        Assert.True(Festival is { IsActivityOpened: false, IsActivityInReward: true });
        Festival.ClaimStage(2);
        Assert.True(Albums.IsMyCard(9007), "The squirrel lies in the second basket.");

        EventRounds.Tell("ThanksGiving", "autumn");
        // A new round gives 8 leaves and counts cards from 0, while the squirrel of the last round
        // stays in the album.
        Assert.Equal((8, 0), (Festival.Leaves, Festival.MyCardsCount()));
        Assert.True(Albums.IsMyCard(9007), "The album keeps what it has.");
        // Baskets are reckoned from this round's cards only; the cards in the album open none.
        Assert.Null(Festival.FindStageToClaim());
        var gems = Gems;
        Collect(16);
        Festival.ClaimStage(2);
        Festival.ClaimStage(4);
        // Collect takes no more than 16 cards, so the rest of the 18 come out of the baskets.
        Assert.Equal((85, 18), (Gems - gems, Festival.MyCardsCount()));
        // Stage 3 was never claimed by itself: claiming the last one also pays what was skipped.
        Assert.True(Festival.IsStageClaimed(3), "The festival ends with everything paid.");
        EventRounds.Tell("ThanksGiving", "autumn", end: -1, rewards: 9);
        Assert.False(Festival.IsActivityOpened || Festival.IsActivityInReward);
    }

    /// <summary>As long as the player can choose cards, nobody does it for them.</summary>
    [Fact]
    public void Leaves_that_nobody_has_spent_buy_cards_when_the_festival_is_gone()
    {
        Play("reach 2011");
        EventRounds.Tell("ThanksGiving", "a");
        EventRounds.Tell("ThanksGiving", "a", end: -9);
        // A player who never got beyond the 8 leaves of the start is paid nothing, and the leaves
        // stay as they are.
        Assert.Empty(Festival.PayRest());
        Assert.Equal((8, 0), (Festival.Leaves, Festival.MyCardsCount()));

        EventRounds.Tell("ThanksGiving", "b");
        // 8 leaves are there from the start, so this makes 60.
        Festival.AddScoreCount(60 - 8, levelId: 0);
        EventRounds.Tell("ThanksGiving", "b", end: -1, rewards: 9);
        // During the time for rewards the player can still choose, so nothing is spent.
        Assert.Empty(Festival.PayRest());
        Assert.Equal(60, Festival.Leaves);

        EventRounds.Tell("ThanksGiving", "b", end: -9);
        Assert.Equal(Festival.Stages[0].Rewards, Festival.PayRest());
        // PayRest spends 55 of the 60 leaves and also claims the basket that the new cards open,
        // whose rewards it returns.
        Assert.Equal((5, 7), (Festival.Leaves, Festival.MyCardsCount()));

        EventRounds.Tell("ThanksGiving", "c");
        Festival.AddScoreCount(200, levelId: 0);
        EventRounds.Tell("ThanksGiving", "c", end: -9);
        Assert.Equal(Festival.Stages.SelectMany(static stage => stage.Rewards), Festival.PayRest());
        Assert.Equal(18, Festival.MyCardsCount());
        // A second call finds nothing left to pay, so calling it again does no harm.
        Assert.Empty(Festival.PayRest());
    }

    [Fact]
    public void Newcomers_hear_nothing_of_the_festival()
    {
        // No level is reached in this test, so neither a running festival nor one in its time for
        // rewards may show.
        EventRounds.Tell("ThanksGiving", "a");
        Assert.False(Festival.IsActivityOpened);
        EventRounds.Tell("ThanksGiving", "a", end: -1, rewards: 9);
        Assert.False(Festival.IsActivityInReward);
    }

    /// <summary>
    /// Parts of a gem are rounded up: 1 leaf at 2.5 costs 3, and 3 leaves at 1.5 make 4.5 and cost
    /// 5. An exact 10 × 1.1 = 11 must not slip up to 12, and no leaves cost nothing.
    /// </summary>
    [Theory]
    [InlineData("2.5", 1, 3)]
    [InlineData("1.5", 3, 5)]
    [InlineData("1.1", 10, 11)]
    [InlineData("2", 0, 0)]
    public void Missing_leaves_cost_whole_gems(string rate, int leaves, int gems)
    {
        EventRounds.Tell("ThanksGiving", "a", change: table => table.Replace("\"ExchangeRate\":2", "\"ExchangeRate\":" + rate, StringComparison.Ordinal));
        Assert.Equal(gems, Festival.GetDiamond(leaves));
    }

    [Fact]
    public void A_basket_opens_by_itself_and_gems_stand_in_for_leaves()
    {
        Play("reach 2011\nset 1002 100");
        EventRounds.Tell("ThanksGiving", "a");
        Collect(3);
        Assert.True(Festival.GetCardCanBuy() is { IsForSale: true, RedeemPrice: <= 8 });
        Play($"open {MainWindow}\nwait 60");
        ThanksGivingLackOfResourcesController.Open(Festival.FindCard(9015)!);
        Play("wait 45\ntap __ButtonBuy\nwait 40");
        // All leaves go first, and gems pay only for what is missing.
        Assert.Equal((0, 90), (Festival.Leaves, Gems));
        Play("until ThanksGivingReward/Root\nwait 40\nkey Escape\nwait 60");
        // The test never calls ClaimStage, so it is the purchase in the window that has to open
        // the basket.
        Assert.True(Festival.IsStageClaimed(1));
        Assert.Null(Festival.GetCardCanBuy());
    }

    [Fact]
    public void All_guests_bring_leaves_at_most_and_only_a_won_level_keeps_them()
    {
        Play("reach 2011\nupgrade 1");
        EventRounds.Tell("ThanksGiving", "a", change: static table => table
            .Replace("\"Probability\":0.2", "\"Probability\":9", StringComparison.Ordinal)
            .Replace("[1,3]", "[3,1]", StringComparison.Ordinal));
        Play("robot on\nlevel 2011\nuntil ThanksGivingGameUI 900\nwait 900");
        var level = Main.Game.GetTinyGame().LvCollection!;
        var places = level.ShapeShiftingCustomers[nameof(EActivityType.OPS_EVENT_TYPE_THANKS_GIVING)];
        // Even with a probability far above 1, no more guests than the level has may bring leaves,
        // and at least one must.
        Assert.InRange(places.Count, 1, level.TimelineConfig.Infos.Count);
        var brought = level.GetCurrentActivityCount(Festival.ActivityType);
        Assert.True(brought > 0, "Nobody has brought leaves.");
        Play("robot off\nend won\nwait 300\ntap MiddleBG/close\nuntil UIDecorationMain/PlayButton 900");
        // The 8 leaves of the start are added. Guests may bring more between the reading above and
        // the end of the level, so this is a range and not an exact sum.
        Assert.InRange(Festival.Leaves, 8 + brought, 1000);
    }

    /// <summary>Takes this many of the cards that are for sale.</summary>
    private static void Collect(int count)
    {
        // Takes them in the order of the table, and fewer than asked if not so many are for sale.
        foreach (var card in Festival.Cards.Where(static card => card.IsForSale).Take(count))
            Festival.TakeCard(card.CardID);
    }
}
