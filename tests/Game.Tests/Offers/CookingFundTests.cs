/*
 * Drives the cooking fund, in which won levels bring points, points open stages, and each stage
 * has a free reward and a golden one that needs a ticket. The tests bring the player to a level
 * with a script, hand over the ticket through OnDelivered as if it had been bought, and then ask
 * the model directly or go through its windows. Moving the clock past four and five weeks shows
 * what ends when.
 */
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Maps;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Offers;

/// <summary>How the golden spoon counts won levels, and what it pays when.</summary>
public sealed class CookingFundTests : HomeTest
{
    /// <summary>
    /// Seconds in one week, 604,800. The tests add 10 so that the clock stands just behind a limit:
    /// four weeks and 10 seconds are 2,419,210.
    /// </summary>
    private const int Weeks = 7 * 24 * 3600;

    private static CookingFundModel Fund => Manager<CookingFundModel>.Instance;

    private static CFTabConfig Diner => Manager<CFConfigManager>.Instance.FindTab(1)!;

    [Fact]
    public void Levels_won_before_count_and_each_stage_pays_once()
    {
        Play("reach 1061");
        EmptyPockets();
        Assert.Equal(150, Fund.GetScore(1));
        // The 150 points leave the player in stage 5 with 10 of its 50, so the fifth reward is
        // refused below until more spoons are bought.
        Assert.Equal((5, 10, 50), Fund.GetCurrentStageConfig(1));
        var (first, fifth) = (Diner.RewardsConfigs[0], Diner.RewardsConfigs[4]);
        Assert.True(Fund.IsTabRedPoint(Diner));
        Assert.True(Fund.Take(1, first, isGold: false));
        // The three refusals have different reasons: this reward is already taken, the golden one
        // needs the ticket, and the fifth stage is not reached.
        Assert.False(Fund.Take(1, first, isGold: false));
        Assert.False(Fund.Take(1, first, isGold: true));
        Assert.False(Fund.Take(1, fifth, isGold: false));

        Fund.OnDelivered(Manager<GameConfigManager>.Instance.GetShopConfig(Diner.ShopItemId), new([]));
        Assert.True(Fund.Take(1, first, isGold: true));
        // The pockets were emptied above, so these sums are just what the two rewards of the first
        // stage have paid. The 50 gems are also the whole price of the spoons bought next.
        Assert.Equal((50, 300), (Manager<DiamondModel>.Instance.DiamondNumber, Manager<CoinModel>.Instance.CoinNumber));

        // 150 and 140 make 290 points, which carry the player past stage 5 and open the fifth
        // reward.
        Assert.True(Fund.BuySpoons(1, new CFSaleScoreConfig { Score = 140, DiamondCost = 50 }));
        Assert.Equal((7, 0, 0), Fund.GetCurrentStageConfig(1));
        Assert.True(Fund.Take(1, fifth, isGold: false));
    }

    [Fact]
    public void One_tap_takes_all_that_waits_and_endless_energy_comes_last()
    {
        const int EndlessEnergy = 104;
        Play("reach 3011");
        Fund.OnDelivered(Manager<GameConfigManager>.Instance.GetShopConfig(Diner.ShopItemId), new([]));
        var coins = Manager<CoinModel>.Instance.CoinNumber;
        Assert.InRange(Fund.CountRewards(), 10, 100);
        var rewards = Fund.TakeAll();
        // The order of the keys is part of the result, so TakeAll must add endless energy after
        // the other rewards.
        Assert.Equal(EndlessEnergy, rewards.Keys.Last());
        // The player already owns coins here, so the payment is measured as a difference.
        Assert.Equal(rewards[102], Manager<CoinModel>.Instance.CoinNumber - coins);
        Assert.Equal((0, 0), (Fund.CountRewards(), Fund.TakeAll().Count));
    }

    [Fact]
    public void The_spoon_of_each_restaurant_has_a_tab()
    {
        Play("""
            reach 2011
            wait 70
            open CookingFund/CookingFundMainUI
            wait 60
            """);
        // The tabs are read from the configuration, so a restaurant added there is checked without
        // a change to this test.
        foreach (var tab in Manager<CFConfigManager>.Instance.TabConfigs)
            Play($"until TabGroup/Tab{tab.Id} 10");
    }

    [Fact]
    public void Whoever_lacks_gems_for_spoons_finds_them_again_behind_the_store()
    {
        Play("reach 1061");
        Fund.OnDelivered(Manager<GameConfigManager>.Instance.GetShopConfig(Diner.ShopItemId), new([]));
        // The player tries to buy spoons, is led to the store and closes it. The limit of 1 on the
        // last line leaves no time to open the spoon window anew: it must still stand behind the
        // store.
        Play("""
            set 1002 0
            until Notice/notice/ButtonObject/RetryButton
            wait 30
            tap Notice/notice/ButtonObject/RetryButton
            gone Notice/notice
            open CookingFund/CookingFundMainUI own
            wait 60
            tap PurchaseStuff/BuyExp
            wait 40
            tap Packs/Pack1/BuyButton
            until StoreUI/close
            wait 45
            tap StoreUI/close
            gone StoreUI
            until ExpPurchaseContent/Root 1
            """);
    }

    [Fact]
    public void In_the_last_days_a_ticket_is_sold_only_when_it_opens_something()
    {
        Assert.True(Fund.IsTicketSold(Diner));
        // After four weeks no more points can be won, so a ticket without a reached stage would
        // bring nothing. The points added below reach the second stage, and the ticket is sold
        // again.
        Play($"clock +{(4 * Weeks) + 10}");
        Assert.Equal((false, false), (Fund.IsTicketSold(Diner), Fund.BuyTicket(Diner)));
        Fund.AddPurchasedScore(1, Diner.RewardsConfigs[1].UnlockScore);
        Assert.True(Fund.IsTicketSold(Diner));
        Assert.Contains("2", Fund.DescribeTicket(Diner, ""), StringComparison.Ordinal);
    }

    [Fact]
    public void A_ticket_that_arrives_too_late_to_open_anything_brings_gems()
    {
        var ticket = Manager<GameConfigManager>.Instance.GetShopConfig(Diner.ShopItemId);
        Assert.Empty(Fund.Find(ticket, "")!.Rewards);
        Play($"clock +{(5 * Weeks) + 10}");
        // With five weeks gone and no stage reached, the ticket turns into 480 of item 101. As
        // soon as the first stage is reached, the ticket itself has something to pay and the
        // substitute is gone.
        Assert.Equal([(101, 480)], Fund.Find(ticket, "")!.Rewards);

        // What waits behind it is paid with all that was not fetched in time.
        Fund.AddPurchasedScore(1, Diner.RewardsConfigs[0].UnlockScore);
        Assert.Empty(Fund.Find(ticket, "")!.Rewards);
    }

    [Fact]
    public void What_waits_at_the_end_is_paid_later_but_nothing_that_is_won_after_it()
    {
        Play("reach 1061");
        Assert.Equal((true, false), (Fund.IsTabUnlock(1), Fund.IsTabUnlock(2)));
        Fund.OnDelivered(Manager<GameConfigManager>.Instance.GetShopConfig(Diner.ShopItemId), new([]));
        var waiting = Fund.CountRewards();
        // Eight rewards wait, yet PayRest hands out nothing while the player can still fetch them.
        Assert.Equal((8, 0), (waiting, Fund.PayRest().Count));
        Play($"clock +{(5 * Weeks) + 10}");
        Assert.NotEmpty(Fund.PayRest());
        // The second restaurant was locked while the fund ran. Opening it and passing its levels
        // now must not create rewards, and what waited before has already been paid by the call
        // above.
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUnlockOrder.Add(2);
        Manager<MapConfigManager>.Instance.MapConfigDict[2].CopyConfigs.ToList().ForEach(static level => CommonUtils.LevelPassed(level.LevelId));
        Assert.Empty(Fund.PayRest());
    }

    [Fact]
    public void The_window_opens_where_a_reward_waits()
    {
        Play("reach 2011");
        // Taking the other free rewards leaves the first stage of tab 1 as the one that waits
        // there. The window must open on it although the player has reached the second restaurant,
        // and on tab 2 once TakeAll has cleared everything.
        foreach (var stage in Diner.RewardsConfigs.Skip(1))
            Fund.Take(1, stage, isGold: false);
        Assert.Equal(1, OpenTab());
        Fund.TakeAll();
        Assert.Equal(2, OpenTab());

        // Closes the window after reading its tab, so that the next call opens a new one that has
        // to choose again.
        int OpenTab()
        {
            Play("open CookingFund/CookingFundMainUI own\nwait 60");
            var tab = Windows.FindWindow<CookingFundMainUIController>("CookingFund")!.CurrentMapId;
            Play("tap Frame/CloseButton\nwait 60");
            return tab;
        }
    }

    [Fact]
    public void Spoons_can_be_won_for_four_weeks_and_rewards_taken_for_five()
    {
        Play("reach 1061");
        Assert.True(Fund.IsCanAddBaseScore);
        Fund.AddBasedScore(1);
        Assert.Equal(160, Fund.GetScore(1));
        Play($"clock +{(4 * Weeks) + 10}");
        // This call comes after the four weeks and must add nothing, so the score stays at 160.
        // Rewards can still be taken until the second move of the clock, which brings the total to
        // five weeks and 10 seconds.
        Fund.AddBasedScore(1);
        Assert.Equal((160, false, true), (Fund.GetScore(1), Fund.IsCanAddBaseScore, Fund.IsCanClaim));
        Play($"clock +{Weeks}");
        Assert.False(Fund.IsCanClaim);
        Assert.False(Fund.BuyTicket(Diner));
        Assert.False(Fund.Take(1, Diner.RewardsConfigs[0], isGold: false));
    }
}
