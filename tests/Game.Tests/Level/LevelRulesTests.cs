/*
 * Checks the rules beneath a level: sending events, prices, upgrades, boosts and combos. Most
 * tests write to the save first and then open a level, because Open takes over the upgrades, and
 * ask the helpers for the result. Expected numbers belong to the levels and tables in use, so a
 * change of those tables changes them too.
 */
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Tests.Level;

public sealed class LevelRulesTests : KitchenTest
{
    private static GameEventDispatcher Events => Manager<GameEventDispatcher>.Instance;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    [Fact]
    public void Events_reach_all_who_listen_at_once_whatever_goes_wrong()
    {
        // One listener below throws and another takes two numbers where one is sent. Neither may
        // keep the others from hearing the event.
        ExpectsProblems = true;
        var heard = new List<string>();
        var twice = (int food) => heard.Add($"twice {food}");
        Events.AddListener("x", twice);
        Events.AddListener("x", void (int _) => throw new InvalidOperationException());
        Events.AddListener("x", (int _, int _) => heard.Add("never"));
        Events.AddListener("x", (int food) =>
        {
            heard.Add($"last {food}");
            Events.RemoveListener("x", twice);
            Events.AddListener("x", twice);
        });
        Events.AddListener("x", twice);

        Events.Dispatch("x", 1);
        // A round reaches those who listened when it began. The second "twice" is still heard
        // although the list was changed just before, and the one added meanwhile has to wait for
        // the next round.
        Assert.Equal(["twice 1", "last 1", "twice 1"], heard);
        Events.RemoveListener("x", twice);
        Events.RemoveListener("x", twice);
        heard.Clear();
        Events.Dispatch("x", 2);
        Events.Dispatch("unheard");
        // Both were removed before this round. The last listener adds "twice" again while it runs,
        // but too late to be heard.
        Assert.Equal(["last 2"], heard);
    }

    [Fact]
    public void Upgrades_raise_foods_and_devices_and_change_their_looks()
    {
        Upgrade(101, 1);
        Upgrade(102, 2);
        Open(1011);
        // Row 101 raises the patty and row 102 the area of the pan, while the cola, which has no
        // upgrade, stays at 0.
        Assert.Equal((1, 2, 0), (Level.FoodLevels[FoodId("patty")], Level.AreaLevels[Cooker("Pan1").BaseAreaId], Level.FoodLevels[FoodId("cola")]));
        Assert.Equal((15, 4), (FoodHelper.GetFoodPrice(Level, FoodId("burger")), FoodHelper.GetFoodPrice(Level, FoodId("bun"))));
        Assert.True(Node("Pan1/Normal/Level2").ActiveInTree && Node("PattyTray/Level1").ActiveInTree && Node("Stove/Level2").ActiveInTree);

        Tap("PattyTray");
        // Two upgrades meet in one picture: the pan has the look of its second level, and the food
        // in it that of its own first.
        Assert.True(Node("Pan1/Normal/Level2/Work/Phase0/food/Level1").ActiveInTree);
        Wait(3.1f);
        Assert.False(Cooker("Pan1").IsWork);
    }

    [Theory]
    [InlineData("patty", 8)]
    [InlineData("cheeseburger", 15)]
    [InlineData("plate: bun", 3)]
    [InlineData("shake", 0)]
    public void A_food_is_worth_its_parts_once_it_is_open(string food, int coins)
    {
        Open(1031);
        // The cheeseburger's 15 contains 8 for the patty and 3 for the bun. The shake is not open
        // in this level and is worth nothing.
        Assert.Equal(coins, FoodHelper.GetFoodPrice(Level, FoodId(food)));
    }

    [Fact]
    public void Boosts_are_counted_priced_and_used()
    {
        Open(1011);
        var used = new List<BoostTypeEnum>();
        Events.AddListener(GameEventConst.C_UseBoost, (BoostTypeEnum boost) => used.Add(boost));
        Assert.False(GameHelper.UseBoost(BoostTypeEnum.E_BigFood));
        Save.BoostsData["7"] = 2;
        Assert.True(GameHelper.UseBoost(BoostTypeEnum.E_BigFood));
        // The first attempt found no boost and must not have sent the event, so just one use is
        // heard.
        Assert.Equal([BoostTypeEnum.E_BigFood], used);

        var row = Level.BoostConfigs.First(boost => boost.Id == 7);
        (row.CostDiamond, row.BuyCount) = (100, 3);
        // The price of one is that of the pack divided by its count and rounded up: 100 / 3 is
        // 33.3, which makes 34.
        Assert.Equal(34, GameHelper.GetBoostPriceInGame(Level, BoostTypeEnum.E_BigFood));
    }

    [Fact]
    public void A_save_with_an_impossible_upgrade_counts_as_the_best()
    {
        var best = PriceAt(2);
        Assert.Equal(best, PriceAt(9));

        // Raises every row of the first map to the given level and opens the level anew. The
        // second call overwrites the first one's upgrades, so the two prices differ only if 9 is
        // not treated as 2.
        int PriceAt(int level)
        {
            foreach (var row in Tables(1).UpgradeConfigs)
                Upgrade(row.Id, level);
            Open(1031);
            return FoodHelper.GetFoodPrice(Level, FoodId("cheeseburger"));
        }
    }

    /// <summary>The shipped combos have a row for each count up to the last, which also stands for all above.</summary>
    [Fact]
    public void A_combo_above_the_last_step_counts_as_the_last()
    {
        Open(1011);
        var last = Level.GetLastComboConfig();
        Assert.Same(last, Level.GetComboConfig(last.ComboCount + 5));
        Assert.Null(Level.GetComboConfig(0));
        // A count of 99 is paid like the last step, and the map's multiplier applies on top. A
        // count of 0 has no row at all.
        Assert.Equal(last.Score * Level.WorldMapConfig.ComboMultiplier, GameHelper.GetComboReward(Level, 99));
    }

    /// <summary>
    /// Writes an upgrade of the first map straight into the save, creating the record of that map
    /// if it has none yet. Call it before Open.
    /// </summary>
    private static void Upgrade(int id, int level)
    {
        if (!Save.UpgradeData.MapUpgradeData.TryGetValue("1", out var upgrades))
            Save.UpgradeData.MapUpgradeData["1"] = upgrades = new StorageCookUpgradeData();
        upgrades.UpgradeLevels[$"{id}"] = level;
    }
}
