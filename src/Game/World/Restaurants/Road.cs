/*
 * Builds the rounds, cells and restaurants of one world, for either its town or its Food Street.
 * The constructor groups the round rows into stretches, and AddRounds numbers and links each
 * stretch. Restaurants come last because they take their rounds from the finished list.
 */
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.World.Restaurants;

/// <summary>
/// The restaurants of a world in the order in which they open. In the Food Street each restaurant begins anew: its cells
/// and keys count for themselves.
/// </summary>
internal sealed class Road
{
    private readonly List<RoundModel> _rounds = [];
    private readonly List<RestaurantModel> _restaurants = [];

    public Road(WorldConfig world, bool isFoodStreet)
    {
        var rows = Manager<GameConfigManager>.Instance.RoundConfigs.Where(row => row.WorldId == world.WorldId && row.IsFs == isFoodStreet);
        // The constant key 0 keeps a town's rows in one stretch.
        foreach (var stretch in rows.GroupBy(row => isFoodStreet ? row.MapId : 0))
            AddRounds(stretch);
        Levels = [.. _rounds.SelectMany(round => round.Levels)];

        // The list is passed while it grows: each constructor sums the keys of those already in
        // it, so the order of MapConfigs matters.
        foreach (var map in world.MapConfigs.Where(map => map.IsFs == isFoodStreet))
            _restaurants.Add(new RestaurantModel(map, _rounds, _restaurants, world.WorldId));
        if (!isFoodStreet)
            LinkRestaurants();
    }

    public IReadOnlyList<LevelModel> Levels { get; }

    public IReadOnlyList<RoundModel> Rounds => _rounds;

    public IReadOnlyList<RestaurantModel> Restaurants => _restaurants;

    private void AddRounds(IEnumerable<RoundConfig> rows)
    {
        var first = _rounds.Count;
        var startIdx = 1;
        var keys = 0;
        foreach (var row in rows)
        {
            // Rounds with 5 and 4 keys give the third an AllKeysRecord of 9.
            var round = new RoundModel(row, startIdx, keys);
            _rounds.Add(round);
            startIdx += round.Levels.Count;
            keys += round.KeysProduced;
        }

        // Links stay within the stretch: later stretches are not added yet, so its last round gets
        // null as next.
        for (var i = first; i < _rounds.Count; i++)
            _rounds[i].Link(i > first ? _rounds[i - 1] : null, _rounds.ElementAtOrDefault(i + 1));
    }

    private void LinkRestaurants()
    {
        for (var i = 0; i < _restaurants.Count; i++)
            _restaurants[i].Link(_restaurants.ElementAtOrDefault(i - 1), _restaurants.ElementAtOrDefault(i + 1));
    }
}
