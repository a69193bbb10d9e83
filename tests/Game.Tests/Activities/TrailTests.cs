/*
 * Walks the no-die challenge: a trail of 20 levels with flags to fall back to, eggs that pay at
 * the end of a stretch, and tickets that let the player in. The constructor opens round "a" for
 * every test. Some tests move the model with FinishLevel and ForceBackToCheckPoint, others play
 * real levels by script. Several close the trail by telling the same round with an end in the
 * past, at the very moment a window or level is open, to see that nothing more is sold or
 * promised.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Text;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Analytics;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.States;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Activities;

public sealed class TrailTests : HomeTest
{
    private static readonly ItemChangeReasonArgs Reason = new(ItemChangeReason.Debug);

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    private static NoDieChallengeEnergyModel Tickets => Manager<NoDieChallengeEnergyModel>.Instance;

    public TrailTests()
    {
        Play("reach 2011");
        EventRounds.Tell("NoDieChallenge", "a", end: 48, rewards: 24);
    }

    [Fact]
    public void A_mistake_leads_back_to_the_last_flag_but_eggs_stay_open()
    {
        Assert.Equal((1, 1), (Trail.GetRecommendLevelId(), Trail.WorldModel.FlagDotIndex));
        Trail.FinishLevel(7);
        // With a flag every 5 levels the flags stand at 1, 6, 11 and 16. After level 7 the next is
        // 8, and the last flag passed is the one at 6.
        Assert.Equal((8, 6), (Trail.GetRecommendLevelId(), Trail.WorldModel.FlagDotIndex));
        Assert.Equal([ChallengeEggState.CanOpen, ChallengeEggState.Normal, ChallengeEggState.Normal, ChallengeEggState.Normal], Eggs());

        var coins = Manager<CoinModel>.Instance.CoinNumber;
        Trail.GetReward(1);
        Assert.Equal(coins + 500, Manager<CoinModel>.Instance.CoinNumber);

        // A mistake in level 8 undoes 6 and 7, so 5 is the highest level won and 6 is to be played
        // again.
        Trail.ForceBackToCheckPoint(8);
        Assert.Equal((5, 6), (Trail.GetMaxLevelId(), Trail.GetRecommendLevelId()));
        Assert.Equal(ActivityLevelState.Normal, Trail.GetChallengeLevelModel(6)!.State);
        // A mistake in level 5 leads back to the very start. The first egg then belongs to an
        // unfinished stretch again, but it stays opened and so cannot pay twice.
        Trail.ForceBackToCheckPoint(5);
        Assert.Equal(1, Trail.GetRecommendLevelId());
        Assert.Equal(ChallengeEggState.Opened, Eggs()[0]);

        Trail.FinishLevel(20);
        // With all levels won there is none to recommend, which is -1, and the notice no longer
        // calls the player.
        Assert.Equal((-1, 1), (Trail.GetRecommendLevelId(), Trail.WorldModel.FlagDotIndex));
        Assert.False(Trail.CheckActivityNoticePop(closed: null));
    }

    [Fact]
    public void Eggs_that_come_while_the_player_is_on_the_trail_pay_too()
    {
        // One egg for every 10 levels makes 2 on a trail of 20.
        EventRounds.Tell("NoDieChallenge", "b", end: 47, static table => table.Replace("\"CheckPointStep\":5", "\"CheckPointStep\":10"));
        Trail.FinishLevel(20);
        Assert.Equal(2, Eggs().Count);

        // The same round with the usual table, which has 4 eggs. Egg 4 did not exist when the
        // levels were won, and it must pay all the same.
        EventRounds.Tell("NoDieChallenge", "b", end: 46);
        var gems = Manager<DiamondModel>.Instance.DiamondNumber;
        Trail.GetReward(4);
        Assert.Equal(gems + 50, Manager<DiamondModel>.Instance.DiamondNumber);
    }

    [Fact]
    public void Once_the_trail_is_closed_only_eggs_that_wait_lead_there()
    {
        Trail.FinishLevel(5);
        Assert.Equal((true, false), (Trail.IsActivityOpened, Trail.IsActivityInReward));

        // Whoever has begun the round stays in it, also when a newer version opens the trail with a later level.
        EventRounds.Tell("NoDieChallenge", "a", end: -1, static table => table.Replace("\"PlayerMinLevel\":1101", "\"PlayerMinLevel\":2101"), rewards: 24);
        // The egg of the first stretch still waits, which keeps the rewards open after the end;
        // once it is taken nothing leads to the trail any more.
        Assert.Equal((false, true), (Trail.IsActivityOpened, Trail.IsActivityInReward));
        Trail.GetReward(1);
        Assert.False(Trail.IsActivityInReward);
    }

    [Fact]
    public void Tickets_come_back_one_by_one_also_while_the_game_is_away()
    {
        // Of 5 tickets 1 is left. One comes back every 1200 seconds, so 1210 seconds bring exactly
        // one and make 2.
        Assert.True(Tickets.CostEnergy(4, Reason));
        Play("clock +1210\nwait 2");
        Assert.Equal(2, Tickets.EnergyNumber);
        Play("clock +86400\nwait 2");
        // A whole day would bring 72 tickets, but they stop at 5.
        Assert.Equal(5, Tickets.EnergyNumber);

        Assert.True(Tickets.CostEnergy(5, Reason));
        // With no tickets left the cost is refused and reported as false.
        Assert.False(Tickets.CostEnergy(1, Reason));
        Manager<DiamondModel>.Instance.SetDiamondNumber(30);
        Assert.True(Tickets.BuyEnergyWithDiamond());
        Assert.False(Tickets.BuyEnergyWithDiamond());
        // One purchase fills all 5 tickets for 25 gems, and the refused second one takes nothing
        // from the 5 gems that remain.
        Assert.Equal((5, 5), (Tickets.EnergyNumber, Manager<DiamondModel>.Instance.DiamondNumber));

        // A refill time of 0 means that no tickets come back, and it must not end in a division by
        // zero: after a day there are still 4.
        EventRounds.Tell("NoDieChallenge", "b", end: 47, static table => table.Replace("\"EnergyRefillTime\":1200", "\"EnergyRefillTime\":0"));
        Assert.True(Tickets.CostEnergy(1, Reason));
        Play("clock +86400\nwait 2");
        Assert.Equal(4, Tickets.EnergyNumber);
    }

    [Fact]
    public void The_player_walks_from_the_map_into_levels_and_back()
    {
        Play("""
            open NoDieChallenge/NoDieChallengeNotice
            wait 30
            tap NoDieChallengeNotice/Root/Button
            until NoDieChallengeStartUI 1000
            wait 30
            tap NoDieChallengeStartUI/Root/Button
            until GameUI/TrailCounter 1000
            wait 60
            """);
        Assert.Equal(4, Tickets.EnergyNumber);
        Play("""
            end won
            until NoDieChallengeLevelCompletedUI
            gone TapShield
            tap NoDieChallengeLevelCompletedUI/Root/Button
            until NoDieChallengeStartUI 1000
            """);
        // A won level gives back the ticket that was taken at the start.
        Assert.Equal((5, 2), (Tickets.EnergyNumber, Trail.GetRecommendLevelId()));

        Play("""
            wait 30
            tap NoDieChallengeStartUI/Root/Button
            until GameUI/TrailCounter 1000
            wait 60
            """);
        // As soon as level 2 starts, the ticket is gone and the player already stands at the flag
        // again. A loss is thus booked in advance, and only a win takes it back, so leaving in the
        // middle gains nothing.
        Assert.Equal((4, 1), (Tickets.EnergyNumber, Trail.GetRecommendLevelId()));
        Play("""
            end burnt
            until Moreguest
            gone TapShield
            tap Moreguest/Main/close
            until NoDieChallengeQuit
            wait 30
            tap NoDieChallengeQuit/Root/LeaveButton
            until NoDieChallengeLevelFailedUI
            gone TapShield
            tap NoDieChallengeLevelFailedUI/Root/Button
            until NoDieChallengeMainUI 1000
            wait 30
            tap NoDieChallengeMainUI/Back
            until UIDecorationMain/PlayButton 1000
            """);
        // The same numbers as before the loss, so the mistake is not counted a second time.
        Assert.Equal((4, 1), (Tickets.EnergyNumber, Trail.GetRecommendLevelId()));
    }

    /// <summary>Only the last level of a stretch still brings something then.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(5, true)]
    public void Nobody_pays_for_a_level_of_a_trail_that_has_closed(int level, bool isWorthIt)
    {
        Trail.FinishLevel(level - 1);
        Manager<DiamondModel>.Instance.SetDiamondNumber(100);
        NoDieChallengeActivityModel.Play(Manager<NoDieChallengeConfigManager>.Instance.GetLevelConfig(level)!, []);
        Play("until GameUI/TrailCounter 1000\nwait 60\nset 8 0\nend burnt\nuntil Moreguest/Main/Buttons/ButtonBuy\ngone TapShield\nwait 60");
        // The trail closes while the offer is already on screen, so the check has to be made when
        // the button is tapped and not only when the window opens.
        EventRounds.Tell("NoDieChallenge", "a", end: -1, rewards: 24);
        Play("tap Moreguest/Main/Buttons/ButtonBuy\ngone Moreguest/Main");
        Assert.Equal(isWorthIt, Manager<DiamondModel>.Instance.DiamondNumber < 100);
        // A second chance that was bought goes on with the level, so no window of defeat follows.
        if (isWorthIt)
            return;
        Play("until Notice\nwait 60\ntap ButtonObject/RetryButton\nuntil NoDieChallengeLevelFailedUI");
        Assert.Equal("&key.UI_activity_over", new ObjectFinder(Stage).FindShown("NoDieChallengeLevelFailedUI/Root/Board/Text")!.Get<Label>()!.Term);
        Play("gone TapShield\ntap NoDieChallengeLevelFailedUI/Root/Button\nuntil UIDecorationMain/PlayButton 1000");
    }

    [Fact]
    public void Nobody_buys_a_cake_for_a_trail_that_closes_meanwhile()
    {
        NoDieChallengeActivityModel.Play(Manager<NoDieChallengeConfigManager>.Instance.GetLevelConfig(1)!, []);
        Play("until GameUI/TrailCounter 1000\nwait 60");
        Manager<DiamondModel>.Instance.SetDiamondNumber(100);
        BigMagicPuddingStoreController.Open(Main.Game.GetTinyGame().LvCollection!);
        Play("until BigMagicPuddingStore/Button\nwait 60");
        EventRounds.Tell("NoDieChallenge", "a", end: -1, rewards: 24);
        Play("tap BigMagicPuddingStore/Button\ngone BigMagicPuddingStore\nuntil Notice\nwait 60\ntap ButtonObject/RetryButton\nwait 30");
        // The purchase is refused without taking gems, and the level must run on afterwards
        // instead of staying paused behind the closed store.
        Assert.Equal((100, false), (Manager<DiamondModel>.Instance.DiamondNumber, Main.Game.GetTinyGame().IsPause));
    }

    [Fact]
    public void A_level_that_outlives_the_trail_offers_no_second_chance_and_promises_no_egg()
    {
        NoDieChallengeActivityModel.Play(Manager<NoDieChallengeConfigManager>.Instance.GetLevelConfig(1)!, []);
        Play("until GameUI/TrailCounter 1000\nwait 60");
        EventRounds.Tell("NoDieChallenge", "a", end: -1, rewards: 24);
        // Winning level 1 would no longer bring anything, so no second chance may be sold for it.
        Assert.False(SecondChance.CanWin(Main.Game.GetTinyGame().LvCollection!));
        Play("end won\nuntil NoDieChallengeLevelCompletedUI\ngone TapShield");
        Assert.Equal("&key.UI_activity_over", new ObjectFinder(Stage).FindShown("NoDieChallengeLevelCompletedUI/Root/Board/Text")!.Get<Label>()!.Term);
        // The button leads home and not to the start window of the next level, as it does while
        // the trail is open.
        Play("tap NoDieChallengeLevelCompletedUI/Root/Button\nuntil UIDecorationMain/PlayButton 1000");
    }

    /// <summary>
    /// Gives a new list at each call, so a test has to call it again after every step to see the
    /// change.
    /// </summary>
    private static List<ChallengeEggState> Eggs() => [.. Trail.WorldModel.EggModels.Select(static egg => egg.State)];
}
