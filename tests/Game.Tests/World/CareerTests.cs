using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Level;
using Quillo.Game.Level.Windows;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.World;

/// <summary>Plays the game's own levels from first to last, as far as wallets and keys can tell.</summary>
public sealed class CareerTests : HomeTest
{
    private readonly Dictionary<Item, long> _held = [];
    private ItemChange? _counted;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static WorldModel World => Client.WorldModel!;

    [Fact]
    public void Every_round_opens_with_exactly_the_keys_before_it_and_every_coin_is_accounted_for()
    {
        var levels = Manager<WorldConfigManager>.Instance.WorldConfigs[0].MapConfigs
            .Where(map => !map.IsFs)
            .SelectMany(map => Manager<MapConfigManager>.Instance.MapConfigDict[map.MapId].CopyConfigs)
            .ToList();
        var won = new HashSet<int>();
        Audit();
        while (World.GetRecommendedNextLevel() is > 0 and var level && won.Add(level))
        {
            var round = Client.CurrentMaxRoundId;
            Win(level);
            Audit();
            if (Client.CurrentMaxRoundId > round)
                Assert.Equal(0, KeyModel.PlayerKeys);
        }

        Assert.Equal(levels.Count, won.Count);
        Assert.Equal(levels.Sum(level => level.UnlockFragment), KeyModel.PlayerKeysRecord);
        Assert.All(World.Rounds, round => Assert.Equal(RoundState.Unlock, round.ThisRoundState));
        Assert.All(World.Restaurants, place => Assert.Equal(2, World.LevelsOf(place.StaticData.MapId).Count(cell => cell.LevelState == LevelState.Reunlock)));
        Assert.Equal([1, 2, 3], Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUnlockOrder);
    }

    private static void Win(int levelId)
    {
        EnergyUtils.CostEnergy(1, new ItemChangeReasonArgs(ItemChangeReason.PlayLevel, $"{levelId}"));
        var level = new LevelCollection(levelId, [], []);
        level.LevelResult.DebugForceSuccess();
        new LevelPrize(level).Pay();
        RestaurantUtils.TryUnlockRestaurant(CookingDataUtils.GetCurrentMapId());
        EnergyUtils.AddEnergy(1, level.ReasonOf(ItemChangeReason.PassLevel));
    }

    /// <summary>All that was reported adds up to what the wallets hold.</summary>
    private void Audit()
    {
        var reported = Manager<GameEventLog>.Instance.ItemChanges;
        foreach (var change in _counted is null ? reported : reported.SkipWhile(change => !ReferenceEquals(change, _counted)).Skip(1))
        {
            _counted = change;
            _held[change.Item] = _held.GetValueOrDefault(change.Item) + change.Amount;
        }

        Assert.Equal(
            (Manager<CoinModel>.Instance.CoinNumber, Manager<DiamondModel>.Instance.DiamondNumber, Manager<EnergyModel>.Instance.EnergyNumber, KeyModel.KeyCount, Manager<StarModel>.Instance.StarNumber),
            (_held[Item.Coin], _held[Item.Diamond], _held[Item.Energy], _held.GetValueOrDefault(Item.Key), _held.GetValueOrDefault(Item.Star)));
    }
}
