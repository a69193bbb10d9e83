using Quillo.Game.Data;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>
/// The rounds of all restaurants in a row. A round costs the keys that the one before it holds, so both come from the
/// levels themselves.
/// </summary>
public static class RoundList
{
    public static IReadOnlyList<RoundConfig> Of(IReadOnlyCollection<RestaurantSheets> restaurants) =>
    [
        .. restaurants.OrderBy(sheets => sheets.Map).SelectMany(RoundsOf).Select((round, id) =>
        {
            round.Id = id;
            return round;
        }),
    ];

    private static IEnumerable<RoundConfig> RoundsOf(RestaurantSheets sheets)
    {
        var keys = sheets.Rows("levels").Where(row => row.Has("key")).Select(row => sheets.Level(row, "level")).ToList();
        var cell = 1;
        foreach (var cells in sheets.Facts.Numbers("rounds"))
        {
            var first = sheets.Map * 1000 + cell * 10 + 1;
            var last = first + (cells - 1) * 10 + 2;
            cell += cells;
            yield return new RoundConfig
            {
                LevelRegion = $"[{first},{last}]",
                UnlockFragmentCount = keys.Count(level => level >= first && level <= last),
                MapId = sheets.Map,
                WorldId = sheets.Facts.Number("world"),
            };
        }
    }
}
