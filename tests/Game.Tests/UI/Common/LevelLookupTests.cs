/*
 * Checks the lookups of CommonUtils for levels, rounds, worlds, upgrades and boosts on small
 * tables. The constructor registers the player, writes the tables and loads them; the tests then
 * change the player or the save and ask again. In the level ids used here the thousands are the
 * map, the tens the cell and the last digit the sub-level, so 1023 is map 1, cell 2, sub-level 3.
 * Unlocking goes by passed levels, kept apart from the player's highest level, and some tests need
 * both.
 */
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.UI.Common;

/// <summary>Two restaurants of one world, the second of them in the Food Street.</summary>
public sealed class LevelLookupTests : GameTest
{
    /// <summary>
    /// The object registered as the service, so a property set in a test is what CommonUtils sees
    /// at its next question.
    /// </summary>
    private readonly Player _player = new();

    public LevelLookupTests()
    {
        Stage.Services.Set<IPlayerProgress>(_player);
        Assets["configs/home/fs_info.json"] = """[{"id":1,"Cooking_Id":2}]""";
        // Rounds 1 and 2 cover cells 1 to 3 and 4 to 6 of map 1, and round 10001 lies in the Food
        // Street on map 2. Regions are written with and without brackets to show that both are
        // read. The ids between two regions, such as 1040, belong to no round.
        Write(new GameTables
        {
            GlobalConfigs = [new GlobalConfig()],
            RoundConfigs =
            [
                new RoundConfig { Id = 1, LevelRegion = "[1011,1033]", UnlockFragmentCount = 3, MapId = 1, WorldId = 1 },
                new RoundConfig { Id = 2, LevelRegion = "1041,1063", UnlockFragmentCount = 5, MapId = 1, WorldId = 1 },
                new RoundConfig { Id = 10001, LevelRegion = "[2011,2023]", UnlockFragmentCount = 7, MapId = 2, WorldId = 1, IsFs = true },
            ],
            BoostConfigs = [new BoostConfig { Id = 1, UnlockLevel = 1031, Index = -1 }],
        });
        Write(new WorldTables
        {
            Worlds = [new WorldConfig { WorldId = 1, MapConfigs = [new WorldMapConfig { MapId = 1 }, new WorldMapConfig { MapId = 2, IsFs = true }] }],
        });
        // Upgrade 11 hangs on food 101, which opens at 1021. Upgrade 13 belongs to area 6, which
        // serves only that food. Area 5 of upgrade 12 also cooks food 102 and so has to wait for
        // 1051.
        Write(1, new MapTables
        {
            CopyConfigs = Levels(1, cells: 6),
            FoodConfigs = [new FoodConfig { Id = 101, UnlockLevel = 1021 }, new FoodConfig { Id = 102, UnlockLevel = 1051 }],
            CookRegionConfigs = [new CookRegionConfig { AreaId = 5, SupplyMaterial = 102 }],
            PlateRegionConfigs = [new PlateRegionConfig { AreaId = 5, SupplyMaterials = [101] }, new PlateRegionConfig { AreaId = 6, SupplyMaterials = [101] }],
            UpgradeConfigs =
            [
                .. Steps(11, food: 101, recommendLevel: 1021, priority: 1),
                .. Steps(12, area: 5, recommendLevel: 1021, priority: 9),
                .. Steps(13, area: 6, recommendLevel: 1021, priority: 2),
            ],
        });
        Write(2, new MapTables { CopyConfigs = Levels(2, cells: 2) });
        // Comes last, since it loads what was written above.
        LoadTables();
    }

    [Fact]
    public void A_level_is_found_by_its_id()
    {
        Assert.Equal((3, 1, 0), (CommonUtils.GetSubLevelFromLevelId(1023), CommonUtils.GetMapIdByLevelId(1023), CommonUtils.GetMapIdByLevelId(999)));
        // Id 0, which is no level, is shown as the very first one.
        Assert.Equal(("1-1", "6-3"), (CommonUtils.GetDisplayIDByLevelId(0), CommonUtils.GetDisplayIDByLevelId(1063)));
        Assert.Equal((1, 2, 0), (CommonUtils.GetRoundIdByLevelId(1033), CommonUtils.GetRoundIdByLevelId(1041), CommonUtils.GetRoundIdByLevelId(1040)));
        // For 1040, in the gap between the rounds, the debug variant gives the round before it,
        // where the normal lookup gives 0.
        Assert.Equal(1, CommonUtils.DebugGetRoundIdByLevelId(1040));
        Assert.Equal((1, 0), (CommonUtils.GetWorldIdByMapId(2), CommonUtils.GetWorldIdByMapId(9)));
        Assert.Equal((1041, 1), (CommonUtils.GetFirstLevelIdInRound(2), CommonUtils.GetFirstRoundIdInWorld(1)));
    }

    /// <summary>
    /// The level before is the first sub-level of the cell before, whatever the sub-level asked
    /// for: 1032 and 1031 both lead to 1021. In the first cell of a map, and on a map without
    /// tables like 5011, it is 1011, 2011 or 5011 itself.
    /// </summary>
    [Theory]
    [InlineData(1032, 1021)]
    [InlineData(1023, 1011)]
    [InlineData(1041, 1031)]
    [InlineData(1011, 1011)]
    [InlineData(2011, 2011)]
    [InlineData(5011, 5011)]
    public void A_level_opens_with_the_one_before_it(int level, int before)
    {
        Assert.Equal(before, CommonUtils.GetLastLevel(level));
        // Holds for first cells as well: there the level depends on itself and counts as unlocked
        // once it is passed.
        Assert.False(CommonUtils.IsLevelUnlocked(level));

        CommonUtils.LevelPassed(before);

        Assert.True(CommonUtils.IsLevelUnlocked(level));
    }

    [Fact]
    public void A_win_clears_the_losses_and_a_later_loss_keeps_the_win()
    {
        for (var i = 0; i < 3; i++)
            CommonUtils.LevelFailed(1011);
        Assert.Equal((3, false), (CommonUtils.LevelFailedTimes(1011), CommonUtils.IsPassedLevel(1011)));

        CommonUtils.LevelPassed(1011);
        Assert.Equal((0, true), (CommonUtils.LevelFailedTimes(1011), CommonUtils.IsPassedLevel(1011)));

        // The count of losses starts again at 1 after the win, while the passed mark stays, also
        // on the level's own table row.
        CommonUtils.LevelFailed(1011);
        Assert.Equal((1, true), (CommonUtils.LevelFailedTimes(1011), CommonUtils.GetLevelCfgByLevelId(1011)!.IsPassed));
    }

    /// <summary>The road of the main restaurants used to lead on into the Food Street.</summary>
    [Theory]
    [InlineData(false, 0, 1011)]
    [InlineData(false, 1023, 1031)]
    [InlineData(false, 1063, 1063)]
    [InlineData(true, 0, 2011)]
    [InlineData(true, 2012, 2021)]
    public void The_next_cell_is_on_the_players_road(bool isInFoodStreet, int highest, int current)
    {
        _player.IsInFoodStreet = isInFoodStreet;
        // The answer is the first sub-level of the next cell, so 1023 leads to 1031 and 2012 to
        // 2021. With 0 it is the start of the road, and at its end, 1063, the level stays where it
        // is.
        _player.CurrentMaxLevel = highest;

        Assert.Equal(current, CommonUtils.GetCurrentLevelId());
    }

    [Fact]
    public void Keys_and_rewards_belong_to_worlds()
    {
        // Rounds 1 and 2 give 3 + 5 = 8 keys. The 7 of round 10001 count only while the player is
        // in the Food Street. World 2 has no table, and the keys before it are still those of
        // world 1.
        Assert.Equal((8, 0, 8), (CommonUtils.KeysProducedInWorld(1), CommonUtils.KeysProducedBeforeWorld(1), CommonUtils.KeysProducedBeforeWorld(2)));
        _player.IsInFoodStreet = true;
        Assert.Equal(7, CommonUtils.KeysProducedInWorld(1));

        Assert.False(CommonUtils.HasClaimedWorldProgressReward(1, 0));
        CommonUtils.ClaimWorldProgressReward(1, 3);
        Assert.True(CommonUtils.HasClaimedWorldProgressReward(1, 2));
        // A later claim replaces the earlier one, even with a smaller number: with 3 kept, 2
        // counted as claimed, and with 1 it does not any more.
        CommonUtils.ClaimWorldProgressReward(1, 1);
        Assert.False(CommonUtils.HasClaimedWorldProgressReward(1, 2));

        Assert.Equal(-1, CommonUtils.GetFirstReunlockLevel(1));
        // 7011 is first in the list but not in world 1, so the search passes over it to 1021.
        // IsReunlockLevel asks for no world and still finds it.
        Save<StorageCook>().ReunlockLevelIds.Add("7011");
        Save<StorageCook>().ReunlockLevelIds.Add("1021");
        Assert.Equal((1021, true), (CommonUtils.GetFirstReunlockLevel(1), CommonUtils.IsReunlockLevel(7011)));
    }

    [Fact]
    public void Upgrades_open_with_their_food_and_are_recommended_by_level_and_priority()
    {
        // A high CurrentMaxLevel alone opens no upgrade: food 101 needs the level before 1021,
        // which is 1011, to be passed.
        _player.CurrentMaxLevel = 1043;
        _player.Coins = 100;
        Assert.Equal(0, CommonUtils.GetRecommendCookerId(1));

        CommonUtils.LevelPassed(1011);
        Assert.Equal([11, 13], CommonUtils.GetCanLevelUpCookers(1));
        // 13 wins over 11 by priority 2 to 1. Upgrade 12 has 9, but its food 102 is not open yet.
        Assert.Equal(13, CommonUtils.GetRecommendCookerId(1));

        var bought = Save<StorageCook>().UpgradeData.MapUpgradeData["1"].UpgradeLevels;
        // Level 2 is the last of the three steps, so 13 is finished. The next step of 11 costs
        // 200, more than the 100 coins, so nothing can be bought; 11 is recommended all the same.
        bought["13"] = 2;
        bought["11"] = 1;
        // Food and area upgrades are added up apart: 11 stands at 1 and 13 at 2.
        Assert.Equal((1, 2), CommonUtils.GetUpgradeTotalLevelInMap(1));
        Assert.Empty(CommonUtils.GetCanLevelUpCookers(1));
        Assert.Equal(11, CommonUtils.GetRecommendCookerId(1));

        // 1051 is the unlock level of food 102, so upgrade 12 joins in and wins with its priority
        // of 9.
        _player.CurrentMaxLevel = 1051;
        Assert.Equal(12, CommonUtils.GetRecommendCookerId(1));
    }

    [Fact]
    public void A_boost_opens_with_its_level_or_with_money()
    {
        var boost = Manager<GameConfigManager>.Instance.BoostConfigs[0];
        // The Index of -1 in the table becomes the greatest possible Order.
        Assert.Equal((false, int.MaxValue), (boost.IsUnlock, boost.Order));

        Save<StorageCook>().BoostsFromIAPData["1"] = 1;
        Assert.True(boost.IsUnlock);

        // Takes the bought boost away again, so that the next check can hold only through the
        // level: 1031 opens once 1021 is passed.
        Save<StorageCook>().BoostsFromIAPData["1"] = 0;
        CommonUtils.LevelPassed(1021);
        Assert.True(boost.IsUnlock);
    }

    /// <summary>
    /// Makes the three rows of one upgrade, levels 0 to 2 with prices 0, 100 and 200. Callers give
    /// either a food or an area, and that choice sets the type: 0 for food, 1 for area.
    /// </summary>
    private static IEnumerable<UpgradeConfig> Steps(int id, int recommendLevel, int priority, int food = 0, int area = 0) =>
        Enumerable.Range(0, 3).Select(level => new UpgradeConfig
        {
            Id = id,
            Level = level,
            Type = food > 0 ? 0 : 1,
            FoodIds = food > 0 ? [food] : [],
            AreaIds = area > 0 ? [area] : [],
            Cash = level * 100,
            RecommendLevel = recommendLevel,
            RecommendPriority = priority,
        });

    /// <summary>
    /// The three level properties share one value, so setting CurrentMaxLevel moves them together.
    /// </summary>
    private sealed class Player : IPlayerProgress
    {
        public int CurrentMaxLevel { get; set; }

        public int MainMaxLevel => CurrentMaxLevel;

        public int CurrentLastFightLevelId => CurrentMaxLevel;

        public int CurrWorldId => 1;

        public bool IsInFoodStreet { get; set; }

        public int Coins { get; set; }
    }
}
