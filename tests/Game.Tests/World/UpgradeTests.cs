/*
 * Checks how kitchen equipment and food are opened, paid for and shown. Each test plays to a level
 * with reach, which decides what is open; some then work on the shop models directly, others tap
 * through the windows and read what the stage shows. Pans, the item whose image begins with
 * pan-left, is the usual subject, and Saved gives access to the stored data behind it. In the
 * scripts, set 1001 gives coins and set 1002 gives gems.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.Level;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Tests.World;

/// <summary>The kitchen of the first restaurant, on the game's own tables.</summary>
public sealed class UpgradeTests : PlayedLevelTest
{
    /// <summary>
    /// Ends in a slash so that an object's name can follow directly.
    /// </summary>
    private const string Panel = "LevelProperty/ROOT/__FoodCookerStates/__FCStateInfo/";

    /// <summary>
    /// Enters the shop at each use, so a test that follows one item through several steps keeps
    /// that item in a variable.
    /// </summary>
    private static UpgradeShopModel Kitchen => Manager<ClientMgr>.Instance.EneterUpgradeShop(1);

    /// <summary>
    /// First throws when no image begins with pan-left, so a change in the tables shows up here and
    /// not as a wrong price later.
    /// </summary>
    private static UpgradeShopItemModel Pans => Kitchen.ShopItemList.First(item => item.StaticData.Image.StartsWith("pan-left", StringComparison.Ordinal));

    private static StorageCookUpgradeData Saved =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUpgradeData["1"];

    /// <summary>The grill came with the last levels, all of which are won.</summary>
    [Fact]
    public void Missing_experience_is_won_in_the_same_kitchen_in_levels_that_are_open_once_more()
    {
        Play("reach 2041");
        var last = Kitchen.ShopItemList.MaxBy(static item => item.UnlockLevelId)!;
        Assert.Null(RestaurantUtils.FindExperience(last));

        // The level is opened again in storage, and UpdateFromStorage brings that into the model.
        // FindExperience, null a moment ago, then returns 1023.
        Manager<ClientMgr>.Instance.WorldModel!.SaveReunlockLevel(1023, isPlink: true);
        Manager<ClientMgr>.Instance.WorldModel!.UpdateFromStorage();
        Assert.Equal(1023, RestaurantUtils.FindExperience(last)!.StaticData.LevelId);
        // Taken before the level is played: winning it again has to bring 2 experience for the
        // item, but neither keys nor gems.
        var (keys, gems) = (KeyModel.KeyCount, Manager<DiamondModel>.Instance.DiamondNumber);
        Play("level 1023\nuntil GameUI\ngone UITransitionToCar\nend won\nuntil LevelCompletedUI/Button/NextButton");
        Assert.Equal((2, keys, gems), (Saved.CookerExps[$"{last.ID}"], KeyModel.KeyCount, Manager<DiamondModel>.Instance.DiamondNumber));
    }

    [Fact]
    public void Experience_pays_for_a_step_and_gems_for_what_is_missing()
    {
        Assert.Equal(UpgradeShopItemState.Locked, Pans.ItemState);
        Play("reach 1061");
        var pans = Pans;
        Assert.Equal(UpgradeShopItemState.WillUnlock, pans.ItemState);
        pans.SaveIntroduced();

        // Two points more than the step costs: the upgrade reaches level 1 and leaves 2 points,
        // too few for the next step, so no item is ready any more.
        var need = pans.StaticData.CookerExp;
        Saved.CookerExps[$"{pans.ID}"] = need + 2;
        pans.Refresh();
        Assert.True(UpgradeShopModel.HasReadyItem(pans.Mapid));
        pans.UpgradeWithCookerExp();
        Assert.Equal((1, 2, false), (pans.Level, pans.CookerExp, UpgradeShopModel.HasReadyItem(pans.Mapid)));

        // StaticData describes the next step by now, so its cost is read again. Only missing
        // points are paid in gems: a step of 10 points with 2 in hand would cost 8 times
        // ExpChangeGemArgu. One gem less must not be enough.
        var price = (pans.StaticData.CookerExp - 2) * Manager<GameConfigManager>.Instance.GlobalConfig.ExpChangeGemArgu;
        Manager<DiamondModel>.Instance.SetDiamondNumber(price - 1);
        Assert.False(pans.UpgradeWithDiamond());
        Manager<DiamondModel>.Instance.AddDiamond(6, new ItemChangeReasonArgs(ItemChangeReason.Debug));
        Assert.True(pans.UpgradeWithDiamond());
        // Between them the two successful calls take the price once and raise the level once, from
        // 1 to 2. The gems left are price - 1 + 6 - price = 5.
        Assert.True(pans.UpgradeWithDiamond());
        Assert.Equal((2, 0, 5), (pans.Level, pans.CookerExp, Manager<DiamondModel>.Instance.DiamondNumber));
    }

    /// <summary>Whoever goes on without a last level keeps what that one opens locked.</summary>
    [Fact]
    public void A_kitchen_has_nothing_new_once_all_that_is_open_was_shown()
    {
        Play("reach 1061");
        Assert.True(UpgradeShopModel.HasNewItem(1));
        // Introduces what is WillUnlock and nothing else. Items that are still Locked must not
        // count as new, even with the highest level moved on to 2011.
        foreach (var item in Kitchen.ShopItemList.Where(static item => item.ItemState == UpgradeShopItemState.WillUnlock))
            item.SaveIntroduced();
        Manager<ClientMgr>.Instance.CurrentMaxLevel = 2011;
        Assert.False(UpgradeShopModel.HasNewItem(1));
    }

    [Fact]
    public void Coins_pay_for_a_step_and_leave_the_experience()
    {
        // 300 coins are exactly the first step of the pans: the first Upgrade takes them all and
        // the second fails with 0 left. The 3 stored points outlast both calls.
        Play("reach 1061\nset 1001 300");
        var pans = Pans;
        Saved.CookerExps[$"{pans.ID}"] = 3;
        Assert.True(pans.Upgrade(pans.CastCoin));
        Assert.False(pans.Upgrade(pans.CastCoin));
        Assert.Equal((1, 3, 0), (pans.Level, pans.CookerExp, Manager<CoinModel>.Instance.CoinNumber));
    }

    /// <summary>
    /// The step costs 300 coins. With 141 coins 159 are missing, which 16 gems cover and 15 do not.
    /// With 201 coins 99 are missing, and without gems a video is offered.
    /// </summary>
    [Theory]
    [InlineData(141, 16, UpgradeButtonType.Upgrade)]
    [InlineData(141, 15, UpgradeButtonType.FindCoin)]
    [InlineData(201, 0, UpgradeButtonType.WatchAndFind)]
    [InlineData(300, 0, UpgradeButtonType.Upgrade)]
    public void Gems_or_a_video_pay_for_coins_that_are_missing(int coins, int gems, UpgradeButtonType expected)
    {
        Play($"reach 1061\nset 1001 {coins}\nset 1002 {gems}");
        // Each reason for which a reward video can fail is answered with false, since the case of
        // 201 coins expects the button that offers one.
        foreach (var reason in Enum.GetValues<CommonMonetizationAdEventFailedReason>())
            Manager<AdLogicManager>.Instance.RegisterFailDelegate(AD_Type.RewardVideo, reason, static _ => false);
        var detail = new UpgradeDetailModel(Pans);
        Assert.Equal((expected, coins), (detail.ButtonType, detail.UseCoin));
        // Only the Upgrade button stands for a payment that succeeds, and the amounts are chosen
        // so that it leaves nothing over. Behind the other buttons a refused payment must leave
        // level, coins and gems as they were.
        var canPay = expected == UpgradeButtonType.Upgrade;
        Assert.Equal(canPay, detail.TheItemModel.Upgrade(detail.UseCoin, detail.UseDiamond));
        Assert.Equal(canPay ? (1, 0, 0) : (0, coins, gems), (detail.TheItemModel.Level, Manager<CoinModel>.Instance.CoinNumber, Manager<DiamondModel>.Instance.DiamondNumber));
    }

    /// <summary>Gems are cheaper for hats than for coins: nobody pays more of them for having some coins.</summary>
    [Fact]
    public void Coins_with_gems_never_cost_more_gems_than_gems_alone()
    {
        // With a single coin in hand, gems have to replace nearly the whole coin cost, which is
        // where a mixed price could exceed the price in gems alone. For such items UseCoin is 0
        // and the coin is kept.
        Play("reach 1061\nset 1001 1\nset 1002 500");
        foreach (var item in Kitchen.ShopItemList.Where(static item => !item.IsMaxLevel))
        {
            var detail = new UpgradeDetailModel(item);
            Assert.True(detail.UseDiamond <= item.GetUpgradeDiamondCount(), item.StaticData.Name);
            Assert.Equal(detail.TakesOnlyGems ? 0 : 1, detail.UseCoin);
        }
    }

    /// <summary>
    /// Two pans and two plates to begin with; the third pan comes with the step, the third plate with a later level. Who plays an
    /// earlier one again has two there.
    /// </summary>
    [Theory]
    [InlineData(1021, 1021, 2)]
    [InlineData(1061, 1061, 3)]
    [InlineData(1061, 1032, 2)]
    public void Only_places_that_are_open_count(int level, int levelToPlay, int plates)
    {
        Play($"reach {level}");
        var pans = Pans;
        // The level to be played decides the count, not the level reached: after reach 1061,
        // playing 1032 again gives 2 plates, while 1061 gives 3.
        pans.LevelToPlay = levelToPlay;
        var detail = new UpgradeDetailModel(pans);
        // Each pair holds the number now and the number after the step. This step adds a pan, 2 to
        // 3, and leaves the plates alone.
        Assert.Equal((plates, plates), detail.Trench);
        Assert.Equal((2, 3), detail.Devices);
    }

    [Fact]
    public void What_is_advised_after_a_lost_level_is_on_the_tab_that_opens()
    {
        TakeDailyGift();
        Play("""
            reach 1061
            level 1061
            until GameUI
            wait 100
            end far
            until Advice/UpgradeButton 900
            wait 200
            tap Advice/UpgradeButton
            until LevelProperty/ROOT 1500
            """);
        // Advice and window have to agree: for 1061 the advised item is a food, so the food tab
        // must be the one switched on after the tap.
        Assert.Equal(UpgradeConfigType.Food, Kitchen.FindAdvice(1061)?.Item.StaticData.UpgradeConfigType);
        Assert.True(new ObjectFinder(Stage).FindShown("ToggleGroup/FoodToggle")!.Get<Toggle>()!.IsOn);

        // Better food only costs more, which helps neither combos nor dishes.
        Assert.All([1062, 1063], static level => Assert.NotEqual(UpgradeConfigType.Food, Kitchen.FindAdvice(level)?.Item.StaticData.UpgradeConfigType));
    }

    [Fact]
    public void Who_turns_away_while_lids_come_off_finds_the_foods_open()
    {
        // The food tab is left after a wait of only 10, which cuts its opening short. Longer waits
        // would let it finish, and the test would no longer cover the interruption.
        Play("""
            reach 1061
            until UIDecorationMain/PlayButton
            tap UIDecorationMain/PlayButton
            until LevelProperty/ROOT
            wait 30
            tap ToggleGroup/FoodToggle
            wait 10
            tap ToggleGroup/CookerToggle
            wait 3
            """);
        var finder = new ObjectFinder(Stage);
        Assert.True(finder.FindShown("ToggleGroup/CookerToggle")!.Get<Toggle>()!.IsOn);

        Play("tap ToggleGroup/FoodToggle\nwait 3");
        var cells = new List<FoodCookerCellController>();
        finder.FindShown("FoodToggleList")!.CollectInTree(cells);
        var open = cells.Where(static cell => cell.Model.ItemState == UpgradeShopItemState.Unlock).ToList();
        // Assert.All passes on an empty list, so this makes sure that there is an open food to
        // look at.
        Assert.NotEmpty(open);
        Assert.All(open, static cell => Assert.True(cell.Object.Find("Cell/Picture")!.ActiveSelf));
    }

    [Fact]
    public void A_tile_is_unpacked_once_and_opens_only_what_is_locked_or_best()
    {
        Play("reach 1061");
        var corner = Manager<UIManager>.Instance.Root.Root.Find("UIEffect")!;
        // One tile serves for a locked item and then for the pans, so the second Init has to
        // replace what the first one showed.
        var tile = Stage.Templates.Make("UI/Cooking/Common/UpgradeItem", corner)!.Get<UpgradeItemController>()!;
        tile.Init(Kitchen.ShopItemList.First(static item => item.ItemState == UpgradeShopItemState.Locked));
        Play("wait 1");
        Assert.Equal("Locked", Shown("UpgradeItem/State/Text_Gray"));
        Play("tap UpgradeItem\nuntil Notice3/Button\nwait 60\ntap Notice3/Button\ngone Notice3");

        // Pans are WillUnlock at 1061, so the first tap opens them and the tile shows level 0 with
        // no experience.
        tile.Init(Pans);
        Play("tap UpgradeItem\nwait 120");
        Assert.Equal((UpgradeShopItemState.Unlock, $"LV:0 EXP:0/{tile.TheItemModel.StaticData.CookerExp}"), (Pans.ItemState, Shown("UpgradeItem/State/Text")));
        // Now the pans are open but still at level 0, and a further tap must not bring up the
        // window again.
        Play("tap UpgradeItem\nwait 10");
        Assert.Null(new ObjectFinder(Stage).FindShown("Upgrade3"));

        // At level 2 the same tap does bring up Upgrade3, and the tile wears its star.
        tile.TheItemModel.SaveLevel(2);
        tile.Refresh();
        tile.PlayUpLevelAnim(0);
        Play("wait 70\ntap UpgradeItem\nuntil Upgrade3/OKButton\nwait 90");
        Assert.True(tile.Object.Find("Star")!.ActiveSelf);
    }

    [Fact]
    public void Whoever_lacks_gems_finds_the_kitchen_again_behind_the_store()
    {
        // Without gems the instant upgrade leads to the store. Once that is closed, the panel
        // below must still have the pans selected.
        OpenGear(gems: 0);
        Play($"""
            tap {Panel}DiamondButton
            until CookerLevelUpAtRestaurantUI/UpgradeUILayout
            wait 45
            tap InstantlyUpgradeItem/UpgradeButton
            until StoreUI/close
            wait 45
            tap StoreUI/close
            gone StoreUI
            """);
        Assert.Equal("Pans", Shown(Panel + "NameText"));
    }

    [Fact]
    public void A_better_pan_is_bought_in_its_tab_and_fries_faster_in_the_next_level()
    {
        OpenGear(gems: 100);
        // Read before the purchase, because a model made afterwards describes the following step
        // with its own times.
        var (slow, fast) = new UpgradeDetailModel(Pans).Time!.Value;
        Assert.True(fast < slow);
        Assert.Equal(("Pans", $"{slow:0.#}"), (Shown(Panel + "NameText"), Shown(Panel + "UpgradeInfoGroup/Time/UpgradeScheduleGroup/CurrentText")));
        Play($"""
            tap {Panel}DiamondButton
            until CookerLevelUpAtRestaurantUI/UpgradeUILayout
            wait 45
            tap InstantlyUpgradeItem/UpgradeButton
            until Upgrade3/OKButton
            wait 90
            tap Upgrade3/OKButton
            wait 30
            tap LevelProperty/ROOT/ToggleGroup/LevelToggle
            wait 10
            tap LevelProperty/ROOT/LevelToggleList/InformationGroup/State1/PlayButton
            until GameUI/TopGameUI
            gone UITransitionToCar
            """);

        // The next step brings no pan, but a plate.
        var next = new UpgradeDetailModel(Pans);
        Assert.Equal(((3, 3), (3, 4)), (next.Devices!.Value, next.Trench!.Value));
        // The tray is pressed only once the pause is over. The result is asserted, so a pause that
        // does not end fails here and not later at the pan.
        Assert.True(Host.RunUntil(static () => !Game.IsPause, 200));
        Play("press PattyTray");
        Assert.True(Host.RunUntil(static () => Cooker("Pan1").IsWork, 60));
        // Looks at the pan 0.2 before and 0.2 after the faster time, as fast - 0.2 + 0.4 = fast +
        // 0.2. It has to be working at the first look and finished at the second.
        Wait(fast - 0.2f);
        Assert.True(Cooker("Pan1").IsWork);
        Wait(0.4f);
        Assert.False(Cooker("Pan1").IsWork);
    }

    /// <summary>
    /// Brings the player to 1061, where the pans can be opened, then through the play button to the
    /// cooker tab. The gems are set before that window opens.
    /// </summary>
    private void OpenGear(int gems) => Play($"""
        reach 1061
        set 1002 {gems}
        until UIDecorationMain/PlayButton
        tap UIDecorationMain/PlayButton
        until LevelProperty/ROOT
        wait 30
        tap LevelProperty/ROOT/ToggleGroup/CookerToggle
        wait 120
        """);
}
