/*
 * Wins each level that the game offers, without playing it, until none is left to win for the
 * first time, and then 60 more that are offered again. LevelRoad.Next is asked anew in each round
 * and decides whether to change town, open a new one or win a level. Win pays the energy and
 * collects the prize, and Audit compares the wallets with the sum of the logged changes after each
 * first win.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Level;
using Quillo.Game.Level.Windows;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.World;

/// <summary>Plays the game's own levels from first to last, as far as wallets and keys can tell.</summary>
public sealed class CareerTests : HomeTest
{
    /// <summary>
    /// Running sums for each item, built from the log alone and never from the wallets.
    /// </summary>
    private readonly Dictionary<Item, long> _held = [];
    /// <summary>
    /// The last log entry that was summed, where the next audit goes on; null before the first.
    /// </summary>
    private ItemChange? _counted;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    [Fact]
    public void The_next_level_leads_through_both_towns_and_then_to_all_kitchens_in_turn()
    {
        var levels = Manager<WorldConfigManager>.Instance.WorldConfigs
            .SelectMany(static world => world.MapConfigs)
            .Where(map => !map.IsFs)
            .SelectMany(map => Manager<MapConfigManager>.Instance.MapConfigDict[map.MapId].CopyConfigs)
            .ToList();
        var won = new HashSet<int>();
        // Takes in what the player was given before the first level.
        Audit();
        while (LevelRoad.Next is { IsLeftToWin: true } next)
        {
            if (!next.IsHere)
            {
                Client.EnterWorld(next.Town);
                continue;
            }

            if (next.Cell.NextWorldId > 0)
            {
                // This stop only opens the next town. It is no level, so it must not be counted as
                // won.
                Client.UnlockNewWorld(next.Cell.NextWorldId);
                Assert.Equal("Port Parsley 1-1", LevelRoad.PlayText);
                continue;
            }

            // Also keeps the loop from running for ever if the same level were offered again.
            Assert.True(won.Add(next.LevelId), $"{next.LevelId} comes again");
            var round = Client.CurrentMaxRoundId;
            Win(next.LevelId);
            Audit();
            // A new round has opened, and opening it must have used up the keys.
            if (Client.CurrentMaxRoundId > round)
                Assert.Equal(0, KeyModel.PlayerKeys);
        }

        Assert.Equal(levels.Count, won.Count);
        // The record counts keys ever earned, so it still matches after rounds have spent them.
        Assert.Equal(levels.Sum(level => level.UnlockFragment), KeyModel.PlayerKeysRecord);
        Assert.False(LevelRoad.PaysStars);
        Assert.All(Client.WorldModels.Values.SelectMany(static world => world.Rounds), round => Assert.Equal(RoundState.Unlock, round.ThisRoundState));
        // Each restaurant gives its own list of cells, so the two are counted for each and not in
        // total.
        Assert.All(
            Client.WorldModels.Values.SelectMany(static world => world.Restaurants.SelectMany(place => new[] { world.LevelsOf(place.StaticData.MapId) })),
            cells => Assert.Equal(2, cells.Count(cell => cell.LevelState == LevelState.Reunlock)));
        Assert.Equal([1, 2, 3, 4, 5, 6], Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUnlockOrder);

        var again = PlayOn(60);
        Assert.Equal(6, again.Take(12).Select(CommonUtils.GetMapIdByLevelId).Distinct().Count());
        Assert.True(again.Distinct().Count() > 30, $"only {again.Distinct().Count()} levels pay once more");
    }

    /// <summary>Wins what is offered, wherever it is.</summary>
    private static List<int> PlayOn(int count)
    {
        var won = new List<int>();
        while (won.Count < count)
        {
            // After the last first win the road still goes on, with levels that were won before.
            var next = LevelRoad.Next!;
            Client.EnterWorld(next.Town);
            Win(next.LevelId);
            won.Add(next.LevelId);
        }

        return won;
    }

    private static void Win(int levelId)
    {
        // The point is given back below, so energy does not run out however many levels are won.
        // Both changes are logged and cancel out in the audit.
        EnergyUtils.CostEnergy(1, new ItemChangeReasonArgs(ItemChangeReason.PlayLevel, $"{levelId}"));
        var level = new LevelCollection(levelId, [], []);
        // The result must stand before the prize is paid from it.
        level.LevelResult.DebugForceSuccess();
        new LevelPrize(level).Pay();
        RestaurantUtils.TryUnlockRestaurant(CookingDataUtils.GetCurrentMapId());
        EnergyUtils.AddEnergy(1, level.ReasonOf(ItemChangeReason.PassLevel));
    }

    /// <summary>All that was reported adds up to what the wallets hold.</summary>
    private void Audit()
    {
        var reported = Manager<GameEventLog>.Instance.ItemChanges;
        // Goes on behind the last counted entry, found by reference because two changes may look
        // alike. Setting _counted inside the loop does no harm: SkipWhile stops asking once it has
        // found its place.
        foreach (var change in _counted is null ? reported : reported.SkipWhile(change => !ReferenceEquals(change, _counted)).Skip(1))
        {
            _counted = change;
            _held[change.Item] = _held.GetValueOrDefault(change.Item) + change.Amount;
        }

        // Coins, gems and energy must have been logged by the first audit, or the lookup throws;
        // keys and stars may still be missing and count as 0.
        Assert.Equal(
            (Manager<CoinModel>.Instance.CoinNumber, Manager<DiamondModel>.Instance.DiamondNumber, Manager<EnergyModel>.Instance.EnergyNumber, KeyModel.KeyCount, Manager<StarModel>.Instance.StarNumber),
            (_held[Item.Coin], _held[Item.Diamond], _held[Item.Energy], _held.GetValueOrDefault(Item.Key), _held.GetValueOrDefault(Item.Star)));
    }
}
