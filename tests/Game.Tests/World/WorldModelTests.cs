/*
 * Drives ClientMgr and its WorldModel over a small world and checks how cells, key boxes,
 * restaurants and rewards change as levels are won. The constructor writes the tables, loads them
 * and only then calls Init and EnterWorld, because the model is built from them. Tests then win
 * levels, add keys and open rounds on that shared client. In a level number such as 1022 the last
 * digit is the star and the one before it the cell: restaurant 1, cell 2, star 2.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.World;

/// <summary>Two restaurants: rounds of 2 and 4 cells with 2 and 3 keys in the first, and one of 5 cells in the second.</summary>
public sealed class WorldModelTests : GameTest
{
    private static readonly ItemChangeReasonArgs Reason = new(ItemChangeReason.PassLevel);

    public WorldModelTests()
    {
        new LevelManager().ToGlobal();
        Finish(restaurants: 2);
        Stage.Services.Set<IPlayerProgress>(Client);
        // A box costs what the round before it carries in UnlockFragmentCount: 2 to open round 1
        // and 3 to open round 2.
        Write(new GameTables
        {
            GlobalConfigs = [new GlobalConfig()],
            RewardsConfigs = [new RewardsConfig { Id = 102, Type = (int)RewardType.Gem }],
            RoundConfigs =
            [
                new RoundConfig { Id = 0, LevelRegion = "[1011,1023]", UnlockFragmentCount = 2, MapId = 1, WorldId = 1 },
                new RoundConfig { Id = 1, LevelRegion = "[1031,1063]", UnlockFragmentCount = 3, MapId = 1, WorldId = 1 },
                new RoundConfig { Id = 2, LevelRegion = "[2011,2053]", MapId = 2, WorldId = 1 },
            ],
        });
        // Restaurant 2 gives 20 of reward 102 as it opens, which the rewards table declares to be
        // gems.
        Write(new WorldTables
        {
            Worlds = [new WorldConfig { WorldId = 1, MapConfigs = [new WorldMapConfig { MapId = 1 }, new WorldMapConfig { MapId = 2, UnlockBonusType = [102], UnlockBonusAmount = [20] }] }],
        });
        // The marked levels carry one key each: 1011 and 1022 make the 2 of the first round, and
        // 1031, 1041 and 1053 the 3 of the second.
        var levels = Levels(1, cells: 6);
        foreach (var level in levels)
            level.UnlockFragment = level.LevelId is 1011 or 1022 or 1031 or 1041 or 1053 ? 1 : 0;
        Write(1, new MapTables { CopyConfigs = levels });
        Write(2, new MapTables { CopyConfigs = Levels(2, cells: 5) });
        LoadTables();
        Client.Init();
        Client.EnterWorld(1);
    }

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static WorldModel World => Client.WorldModel!;

    private static string States => string.Join(' ', World.Levels.Select(level => level.LevelState));

    [Fact]
    public void A_new_player_finds_one_level_and_the_box_that_keys_open()
    {
        // Eleven cells, 6 and 5. The box is not an entry of its own but the state of the third
        // cell, the first of the closed round; what follows is hidden.
        Assert.Equal("Normal Locked KeyBox Hide Hide Hide Hide Hide Hide Hide Hide", States);
        Assert.Equal((1011, 1), (Client.CurrLevelId, CommonUtils.GetMapIdByLevelId(Client.CurrLevelId)));
        Assert.Equal([2, 3], World.Rounds.Skip(1).Select(round => round.KeysCost));
        // Idx starts at 1 and runs on through the restaurants, so 2011 is 7 after the 6 cells of
        // the first. AllKeysRecord adds up the boxes on the way: 2 + 3 = 5.
        Assert.Equal((1, 7, 5), (World.Levels[0].Idx, World.GetLevelModel(2011)!.Idx, World.Restaurants[1].AllKeysRecord));
    }

    [Fact]
    public void A_cell_goes_on_with_each_star_and_its_key_counts_once_it_is_won()
    {
        // One cell object is read after each win. Its StaticData moves on to the next star and
        // stays at 1023 once the third is won; the key lies on 1022, so it turns to Get there.
        var cell = World.Levels[1];
        Client.FinishLevel(1011);
        Assert.Equal((LevelState.Normal, KeyState.Normal, 1021), Of(cell));
        Client.FinishLevel(1021);
        Assert.Equal((LevelState.Star1, KeyState.Normal, 1022), Of(cell));
        Client.FinishLevel(1022);
        Assert.Equal((LevelState.Star2, KeyState.Get, 1023), Of(cell));
        Client.FinishLevel(1023);
        Assert.Equal((LevelState.Star3, KeyState.Get, 1023), Of(cell));
        Client.FinishLevel(1012);
        // 1011, 1021, 1022, 1023 and 1012 make 5: stars are counted, not cells.
        Assert.Equal(5, RestaurantUtils.FindFinishedLevelCount("1"));

        // Nobody works on what a box still keeps.
        Assert.Equal((1023, 1023), (Client.CurrentMaxLevel, Client.CurrLevelId));
        Manager<KeyModel>.Instance.AddKey(2, Reason);
        Client.UnlockRoundByLevelId(1031, 2, checkNewRestaurant: true);
        Assert.Equal(1031, Client.CurrLevelId);
    }

    [Fact]
    public void A_cell_that_was_added_behind_the_player_is_open()
    {
        // 1011 is left out: winning the second cell must leave the first one open at its first
        // star.
        Client.FinishLevel(1021);
        Assert.Equal((LevelState.Normal, KeyState.Normal, 1011), Of(World.Levels[0]));
    }

    [Fact]
    public void A_round_opens_for_exactly_its_keys()
    {
        Client.FinishLevel(1021);
        Manager<KeyModel>.Instance.AddKey(1, Reason);
        // -1 means that no new restaurant came, not that the round stayed closed. It is returned
        // here, where 1 key is short of 2, and again below, where the round does open for 2 of 5
        // keys. The keys and the round tell the two apart.
        Assert.Equal(-1, Client.UnlockRoundByLevelId(1031, 2, checkNewRestaurant: true));
        Assert.Equal((1, 0), (KeyModel.PlayerKeys, Client.CurrentMaxRoundId));

        Manager<KeyModel>.Instance.AddKey(4, Reason);
        Assert.Equal(-1, Client.UnlockRoundByLevelId(1031, 2, checkNewRestaurant: true));
        Assert.Equal((3, 1), (KeyModel.PlayerKeys, Client.CurrentMaxRoundId));
        Assert.Equal(RestaurantState.Locked, World.Restaurants[1].RestauState);

        // A restaurant brings its gifts as it opens, not when somebody looks at them.
        Assert.Equal(2, Client.UnlockRoundByLevelId(2011, 3, checkNewRestaurant: true));
        // The last 3 keys are spent and the number of the new restaurant is returned.
        // PlayerKeysRecord stays at 5, as spending does not lower it.
        Assert.Equal((0, 5, 20), (KeyModel.PlayerKeys, KeyModel.PlayerKeysRecord, Manager<DiamondModel>.Instance.DiamondNumber));
        Assert.Equal(RestaurantState.Unlocked, World.Restaurants[1].RestauState);
        // Keys and gems share one log, in order: 1 and 4 keys in, 2 and 3 out, then the gift of
        // 20. The refused attempt leaves no entry.
        Assert.Equal([1, 4, -2, -3, 20], Manager<GameEventLog>.Instance.ItemChanges.Select(change => (int)change.Amount));
    }

    [Fact]
    public void The_full_box_of_the_next_restaurant_comes_before_stars_without_keys()
    {
        foreach (var level in new[] { 1011, 1021, 1022 })
            Client.FinishLevel(level);
        Manager<KeyModel>.Instance.AddKey(2, Reason);
        Client.UnlockRoundByLevelId(1031, 2, checkNewRestaurant: true);
        foreach (var level in new[] { 1031, 1041, 1051, 1052, 1053, 1061 })
            Client.FinishLevel(level);
        // Each level with a key is won by now, so only stars remain in this restaurant. The box of
        // 2011 cannot be paid yet, which makes 1012 the next level.
        var diner = World.Restaurants[0];
        Assert.Equal(1012, RestaurantUtils.FindLevel(diner)!.StaticData.LevelId);

        Manager<KeyModel>.Instance.AddKey(3, Reason);
        // With 3 keys the box comes first. FindListOf places it with the first restaurant,
        // although level 2011 belongs to the second.
        var box = RestaurantUtils.FindLevel(diner)!;
        Assert.Equal((2011, diner), (box.StaticData.LevelId, World.FindListOf(box)));

        // A restaurant that is not finished is not offered.
        Finish(restaurants: 1);
        Assert.Equal(1012, LevelRoad.Next!.LevelId);
    }

    [Fact]
    public void Playing_on_leads_to_new_levels_then_to_keys_then_to_stars()
    {
        var road = new List<int>();
        // The limit of 20 keeps the test from hanging if Next never becomes null. Six levels are
        // expected, because the loop opens no box: two new ones, 1022 for its key, then the stars
        // 1012, 1013 and 1023.
        while (LevelRoad.Next is { LevelId: var level } && road.Count < 20)
        {
            road.Add(level);
            Client.FinishLevel(level);
        }

        Assert.Equal([1011, 1021, 1022, 1012, 1013, 1023], road);
    }

    [Fact]
    public void Finished_levels_open_once_more_at_most_two_in_a_restaurant_and_each_in_its_quarter()
    {
        Client.DebugUnlockLevel(2011, starNum: 3);
        Assert.DoesNotContain(World.Levels, level => level.LevelState == LevelState.Reunlock);
        for (var round = 0; round < 20; round++)
        {
            // In the first pass nothing is open again, so the first cell is won to set things
            // going. Later passes win a reopened level, and another has to take its place.
            var won = World.Levels.LastOrDefault(level => level.LevelState == LevelState.Reunlock) ?? World.Levels[0];
            Client.FinishLevel(won.StaticData.LevelId);
            var open = World.Levels.Where(level => level.LevelState == LevelState.Reunlock).ToList();
            Assert.Equal(2, open.Count);
            // Integer division puts the cells in pairs: Idx 3 and 4 both give 1 and may not be
            // open together, while 4 and 5 give 1 and 2 and may.
            Assert.NotEqual((open[0].Idx - 1) / 2, (open[1].Idx - 1) / 2);
        }

        // After twenty wins storage still holds two ids, so a level that is won again has to leave
        // the list.
        Assert.Equal(2, Save<StorageCook>().ReunlockLevelIds.Count);
    }

    [Fact]
    public void Each_star_of_a_world_earns_its_reward_once_and_in_turn()
    {
        // MaxLevelAmount matches the two cells won for each star, 1011 and 1021 for the first.
        // Look is recorded before and after these wins; the claim then moves the step on, after
        // the third star to -1.
        var world = new WorldConfig { WorldId = 1, MaxLevelAmount = 2, MapConfigs = [new WorldMapConfig { MapId = 1 }] };
        var seen = new List<(int Star, bool CanClaim)>();
        foreach (var star in new[] { 1, 2, 3 })
        {
            seen.Add(Look());
            Client.FinishLevel(1010 + star);
            Client.FinishLevel(1020 + star);
            seen.Add(Look());
            CommonUtils.ClaimWorldProgressReward(1, star);
        }

        Assert.Equal([(1, false), (1, true), (2, false), (2, true), (3, false), (3, true)], seen);
        Assert.Equal((-1, false), Look());

        (int Star, bool CanClaim) Look() => new WorldProgress(world) is var now ? (now.GetCurrStarStep(), now.CanCliamReward()) : default;
    }

    private static (LevelState State, KeyState Key, int Level) Of(LevelModel cell) => (cell.LevelState, cell.KeyState, cell.StaticData.LevelId);

    /// <summary>Later ones are still being built.</summary>
    private void Finish(int restaurants)
    {
        // The id in the single row is the last restaurant that counts as finished. DataVisiter is
        // renewed along with the file, as one test calls this again to take restaurant 2 back.
        new DataVisiter().ToGlobal();
        Assets["configs/home/cooking_room.json"] = $$"""[{"id":{{restaurants}},"IsOpen":true}]""";
    }
}
