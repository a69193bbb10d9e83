/*
 * Multiplies each row of the "upgrades" table into one UpgradeConfig for each level from 0 to
 * MaxLevel. Names of foods and devices become ids through the larder and the places, so the
 * devices must be known to Places before the result is enumerated. As the result is lazy, an error
 * in a row comes up only then.
 */
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>What the player can improve in the kitchen. Each item takes three rows, one for each of its levels.</summary>
public static class UpgradeList
{
    public static IEnumerable<UpgradeConfig> Of(RestaurantSheets sheets, Larder larder, Places places) =>
        sheets.Rows("upgrades").SelectMany((row, position) =>
        {
            var foods = row.Names("foods").Select(name => larder.Find(name, row)).ToList();
            var areas = row.Names("devices").SelectMany(name => AreasOf(name, row, places)).ToList();
            // With coins "100 250", levels 0, 1 and 2 get Cash 0, 100 and 250, because index -1
            // yields the default. Experience is counted from level 0 instead. "recommended" needs
            // two names: the first is for level 0, the second for all levels above it.
            return Enumerable.Range(0, UpgradeConfig.MaxLevel + 1).Select(level => new UpgradeConfig
            {
                Id = row.Number("id"),
                Level = level,
                Name = "&key.Upgrade_" + row["item"].Replace('-', '_'),
                Image = $"{row["picture"]}-{level}",
                Type = (int)(foods.Count > 0 ? UpgradeConfigType.Food : UpgradeConfigType.Cooker),
                AreaIds = areas,
                FoodIds = [.. foods.Select(food => food.Id)],
                Cash = row.Numbers("coins").ElementAtOrDefault(level - 1),
                RecommendLevel = RecommendedFrom(row.Names("recommended")[Math.Min(level, 1)], row, sheets),
                RecommendPriority = 100 - position,
                ShowPriority = position + 1,
                CookerExp = row.Numbers("experience").ElementAtOrDefault(level),
            });
        });

    /// <summary>"never" becomes a level that does not exist, which therefore never opens.</summary>
    private static int RecommendedFrom(string level, SheetRow row, RestaurantSheets sheets) =>
        level == "never" ? sheets.Map * 1000 + 999 : sheets.Level(level, row);

    /// <summary>
    /// "Pan" gives the areas of all its places, "Pan2" the area of just one. A name without places
    /// is an error, since an empty list would look like a row that names no device.
    /// </summary>
    private static IEnumerable<int> AreasOf(string name, SheetRow row, Places places) =>
        places.Find(name) is { Count: > 0 } found
            ? found.Select(place => place.Area)
            : throw row.Unknown("device", name, places.Names);
}
