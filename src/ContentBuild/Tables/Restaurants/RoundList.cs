using Quillo.Game.Data.Common.Progress;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>
/// The rounds of all restaurants in a row. A round costs the keys that the one before it holds, so both come from the
/// levels themselves. Each restaurant of the Food Street has a row of its own.
/// </summary>
public static class RoundList
{
    private const int FirstInFoodStreet = 10001;
    private const int ForEachInFoodStreet = 10000;

    public static IReadOnlyList<RoundConfig> Of(IReadOnlyCollection<RestaurantSheets> restaurants)
    {
        var byMap = restaurants.OrderBy(sheets => sheets.Map).ToList();
        var main = byMap.Where(static sheets => !sheets.IsInFoodStreet).SelectMany(RoundsOf);
        var street = byMap.Where(static sheets => sheets.IsInFoodStreet)
            .SelectMany((sheets, i) => Numbered(RoundsOf(sheets), FirstInFoodStreet + i * ForEachInFoodStreet));
        return [.. Numbered(main, first: 0), .. street];
    }

    private static IEnumerable<RoundConfig> Numbered(IEnumerable<RoundConfig> rounds, int first) =>
        rounds.Select((round, i) =>
        {
            round.Id = first + i;
            return round;
        });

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
                IsFs = sheets.IsInFoodStreet,
            };
        }
    }
}
