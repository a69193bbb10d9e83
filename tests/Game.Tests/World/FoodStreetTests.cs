/*
 * Checks that levels, keys, energy and money of the Food Street are kept apart from those of the
 * towns. The constructor describes two worlds, with the street as map 3 of the second, then enters
 * world 1, chooses the street's chapter and room, and sets IsInFSHome. That flag decides which
 * side the client and the key model answer for, so the tests change something with the flag set,
 * clear it, and compare what the town shows.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.World;

/// <summary>A main restaurant, and one of the Food Street in the second world.</summary>
public sealed class FoodStreetTests : GameTest
{
    private static readonly ItemChangeReasonArgs Reason = new(ItemChangeReason.PassLevel);

    public FoodStreetTests()
    {
        new LevelManager().ToGlobal();
        new DataVisiter().ToGlobal();
        Stage.Services.Set<IPlayerProgress>(Client);
        Assets["configs/home/fs_info.json"] = """[{"id":9001,"Cooking_Id":3,"Currency_Id":1009,"Currency_Price":1.5}]""";
        Assets["configs/home/chapter.json"] = """[{"id":9001,"Rooms":[20001],"Chapter_Type":2}]""";
        // The regions decide which levels a round holds. The street's second round begins at 3031,
        // and the one key in its first round is what opens it.
        Write(new GameTables
        {
            GlobalConfigs = [new GlobalConfig { InviteRewardLevel = 9999, FSMaxUserEnergy = 30, MaxUserEnergy = 30 }],
            RoundConfigs =
            [
                new RoundConfig { Id = 0, LevelRegion = "[1011,1023]", MapId = 1, WorldId = 1 },
                new RoundConfig { Id = 1, LevelRegion = "[2011,2023]", MapId = 2, WorldId = 2 },
                new RoundConfig { Id = 10001, LevelRegion = "[3011,3023]", MapId = 3, WorldId = 2, IsFs = true, UnlockFragmentCount = 1 },
                new RoundConfig { Id = 10002, LevelRegion = "[3031,3033]", MapId = 3, WorldId = 2, IsFs = true },
            ],
        });
        Write(new WorldTables
        {
            Worlds =
            [
                new WorldConfig { WorldId = 1, MapConfigs = [new WorldMapConfig { MapId = 1 }] },
                new WorldConfig { WorldId = 2, MapConfigs = [new WorldMapConfig { MapId = 2 }, new WorldMapConfig { MapId = 3, IsFs = true }] },
            ],
        });
        // Every map gets three levels, but the regions of the towns end at 23, so world 1 lists
        // only 1011 and 1021.
        for (var map = 1; map <= 3; map++)
            Write(map, new MapTables { CopyConfigs = Levels(map, cells: 3) });
        LoadTables();
        Client.Init();
        // The player stands in world 1 although the street's map belongs to world 2, so its levels
        // can only come from the flag and the chosen chapter.
        Client.EnterWorld(1);
        GlobalSystem<LevelManager>.Instance.SetCurrentChapterAndRoom(9001, 20001);
        Manager<FSModel>.Instance.IsInFSHome = true;
    }

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    [Fact]
    public void Its_levels_keys_and_place_are_its_own()
    {
        Assert.Equal([3011, 3021, 3031], Client.WorldModel!.Levels.Select(level => level.StaticData.LevelId));
        Assert.Equal((3011, 10001), (Client.CurrLevelId, Client.CurrentMaxRoundId));

        Client.FinishLevel(3011);
        Manager<KeyModel>.Instance.AddKey(1, Reason);
        // The key added above pays for the box at 3031.
        Client.UnlockRoundByLevelId(3031, 1, checkNewRestaurant: false);

        // The box is open, but its level stays locked because 3021 before it has not been won.
        Assert.Equal("Star1 Normal Locked", string.Join(' ', Client.WorldModel.Levels.Select(level => level.LevelState)));
        // Spending a key lowers PlayerKeys to 0, while the record still counts the one that was
        // found.
        Assert.Equal((3011, 3021, 0, 1), (Client.CurrentMaxLevel, Client.CurrLevelId, KeyModel.PlayerKeys, KeyModel.PlayerKeysRecord));

        // Clearing the flag alone brings back the town, which has seen neither the won level nor
        // the key.
        Manager<FSModel>.Instance.IsInFSHome = false;
        Assert.Equal((0, 1011, 0), (Client.CurrentMaxLevel, Client.CurrLevelId, KeyModel.PlayerKeysRecord));
        Assert.Equal([1011, 1021], Client.WorldModel.Levels.Select(level => level.StaticData.LevelId));
    }

    /// <summary>The player's town has keys, too, and a gate to the next one.</summary>
    [Fact]
    public void Its_boxes_count_its_own_keys_and_its_list_leads_nowhere_else()
    {
        Client.EnterWorld(2);
        Manager<KeyModel>.Instance.AddKey(1, Reason);
        var box = Client.WorldModel!.Levels[2];
        // One key found out of one asked for makes the third cell a box that can be opened.
        Assert.Equal((LevelState.KeyBox, 1, 1, true), (box.LevelState, box.KeysFound, box.AllKeysRecord, box.CanOpen));
        Assert.Null(Client.WorldModel.FindBehind(Client.WorldModel.Restaurants[0]));

        Manager<FSModel>.Instance.IsInFSHome = false;
        Client.EnterWorld(1);
        var gate = Client.WorldModel.FindBehind(Client.WorldModel.Restaurants[0])!;
        // The gate to world 2 counts no keys, because the only one was found in the street.
        Assert.Equal((2, 0, 0), (gate.NextWorldId, gate.KeysFound, gate.AllKeysRecord));
    }

    [Fact]
    public void Its_energy_and_money_are_its_own()
    {
        Manager<FSModel>.Instance.InitFSEnergy();
        // The second call must not fill up again: 30 less 4 is 26, whereas adding another 30 would
        // leave 56.
        Manager<FSModel>.Instance.InitFSEnergy();
        EnergyUtils.CostEnergy(4, Reason);
        FSCurrencyUtils.AddCurrency(7, Reason, disEvent: true);
        Assert.Equal((26, 0, 7), (Manager<FSEnergyModel>.Instance.EnergyNumber, Manager<EnergyModel>.Instance.EnergyNumber, Manager<FSBentoModel>.Instance.BentoNumber));
        Assert.Equal(7, FSCurrencyUtils.CurrencyNumber);
        FSCurrencyUtils.SetCurrencyNumber(3);
        // Setting replaces the 7 with 3. The chapter's Currency_Id of 1009 selects the bentos, so
        // the crepes stay at 0.
        Assert.Equal((3, 0), (Manager<FSBentoModel>.Instance.BentoNumber, Manager<FSCrepeModel>.Instance.CrepeNumber));
    }
}
