/*
 * Turns each row of the "decorations" sheet into a config whose id is the row's position counted
 * from 1. Names under "open" and "closed" become pairs of a type and an id, looked up among the
 * places first and then in the larder, which must hold its foods by then.
 */
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>What stands on the desk without being a device, such as the cover over a place that is still closed.</summary>
public static class DecorationList
{
    private const int FromLevel = 2;

    public static IReadOnlyList<DecorationConfig> Of(RestaurantSheets sheets, Larder larder, Places places) =>
        [.. sheets.Rows("decorations").Select((row, i) => ToDecoration(row, i + 1, sheets, larder, places))];

    private static DecorationConfig ToDecoration(SheetRow row, int id, RestaurantSheets sheets, Larder larder, Places places)
    {
        // Open names come before closed ones, whatever the columns' order. An open place in area 4
        // and a closed food with id 12 give (3, 4) and then (2, 12).
        var conditions = row.Names("open").Select(name => Condition(name, isOpen: true))
            .Concat(row.Names("closed").Select(name => Condition(name, isOpen: false)))
            .ToList();
        if (conditions.Count > 2)
            throw row.Wrong("A decoration can depend on two things at most.");

        // Without a look the pair is (0, 0), as for a missing condition below. A place arrives
        // here as type 3 but is written as 2, while a food stays 1.
        var look = row.Has("looks like") ? Condition(row["looks like"], isOpen: true) : default;
        return new DecorationConfig
        {
            DecorationId = id,
            OpenType = row.Has("from") ? FromLevel : 0,
            OpenValue = row.Has("from") ? sheets.Level(row, "from") : 0,
            UnlockBindType1 = conditions.ElementAtOrDefault(0).Type,
            UnlockBindValue1 = conditions.ElementAtOrDefault(0).Id,
            UnlockBindType2 = conditions.ElementAtOrDefault(1).Type,
            UnlockBindValue2 = conditions.ElementAtOrDefault(1).Id,
            UltraBindType = row["golden"] switch { "yes" => 1, "no" => 2, _ => 0 },
            UpgradeBindType = look.Type == 3 ? 2 : look.Type,
            UpgradeBindValue = look.Id,
            HungNode = row["node"],
        };

        (int Type, int Id) Condition(string name, bool isOpen) => places.Find(name) is [var place, ..]
            ? (isOpen ? 3 : 4, place.Area)
            : (isOpen ? 1 : 2, larder.Find(name, row).Id);
    }
}
