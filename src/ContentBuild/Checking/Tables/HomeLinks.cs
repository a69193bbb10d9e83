/*
 * Compares the small tables of rooms, stories, restaurants, player levels and settings with each
 * other and with the tables of the maps and worlds. Check reads the rooms and their places, then
 * runs one method for each topic. The methods don't depend on each other's results; each adds its
 * faults under the table that it blames, so a run shows what is wrong in all topics at once.
 */
using System.Globalization;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Data.Rows.Story;
using Quillo.Game.Data.Rules;
using Quillo.Game.Home.Stories;
using Quillo.Game.Wallets;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>What the small tables must agree on.</summary>
internal static class HomeLinks
{
    public static void Check(TableFileReader reader, ContentTables tables)
    {
        var rooms = reader.ReadRows<TableRoom>();
        var nodes = reader.ReadRows<TableRoom_Node>();

        // The places of a room stand in a folder that is called like it.
        reader.Add<TableRoom_Node>(nodes.Select(static node => node.Nod_Room_ID)
            .Distinct()
            .Where(id => rooms.All(room => room.id != id))
            .Select(static id => new TableFault("", "", $"there is no room {id}, which has a folder in content/rooms")));

        CheckUpgradeStories(reader, tables);
        CheckStars(reader, tables, nodes, reader.ReadRows<TableRoom_Clean>());
        CheckRestaurants(reader, tables);
        CheckPlayerLevels(reader);
        CheckSettings(reader, tables);
    }

    /// <summary>A talk about something better is told after the upgrade that begins with it.</summary>
    private static void CheckUpgradeStories(TableFileReader reader, ContentTables tables)
    {
        // Keyed by whether the upgrade is of food, with its first id as text, because
        // trigger_param is text. A food upgrade with FoodIds 301 and 302 is filed under true as
        // "301", so a story that waits for "302" is reported. The story's own type picks the key:
        // UpgradeFood looks under true, UpgradeCook under false.
        var upgrades = tables.Maps.Values.SelectMany(static map => map.UpgradeConfigs ?? []).ToLookup(static row => row.IsFood, static row => $"{(row.IsFood ? row.FoodIds : row.AreaIds).FirstOrDefault()}");
        reader.Add<TableTamsel_Story>(reader.ReadRows<TableTamsel_Story>()
            .Where(row => (TamselStoryType)row.trigger_type is TamselStoryType.UpgradeFood or TamselStoryType.UpgradeCook
                && !upgrades[row.trigger_type == (int)TamselStoryType.UpgradeFood].Contains(row.trigger_param))
            .Select(static row => new TableFault("", $"id {row.id}", $"no upgrade begins with {row.trigger_param}")));
    }

    /// <summary>Levels pay stars only once, so whoever has won all of them must be able to furnish everything.</summary>
    private static void CheckStars(TableFileReader reader, ContentTables tables, IReadOnlyList<TableRoom_Node> nodes, IReadOnlyList<TableRoom_Clean> cleanings)
    {
        // Without the key a level brings 0 stars, so any cost at all is reported below.
        var perLevel = reader.ReadRows<TableGlobal_Config_Number>().FirstOrDefault(row => row.key == ColorGlobalNumberConfigKey.LevelStar)?.value ?? 0;
        // The index can't miss, since Maps is built from the same worlds. Restaurants flagged as
        // IsFs don't count towards the stars.
        var levels = tables.Worlds.Worlds.SelectMany(world => world.MapConfigs).Where(map => !map.IsFs).Sum(map => tables.Maps[map.MapId].CopyConfigs?.Count ?? 0);
        var cost = nodes.Select(node => node.Node_Cost).Concat(cleanings.Select(room => room.Clear_Room_Cost)).Sum(StarsOf);
        // Equality is a fault too, so at least one star must be left over: if 100 levels bring 3
        // each, a cost of 299 passes and 300 does not. Rooms that cost no stars are left alone,
        // even with no levels.
        if (cost > 0 && cost >= levels * perLevel)
            reader.Add<TableRoom_Node>([new TableFault("", "Node_Cost", $"the rooms cost {cost} stars, but all levels together bring {levels * perLevel}")]);
    }

    /// <summary>
    /// A cost reads "item,count". Another item, or a text without exactly two parts, adds 0; a
    /// count of stars that is not a whole number makes Parse throw.
    /// </summary>
    private static int StarsOf(string cost) =>
        cost.Split(',') is [var item, var count] && item == $"{(int)ResourceId.Star}" ? int.Parse(count, CultureInfo.InvariantCulture) : 0;

    private static void CheckRestaurants(TableFileReader reader, ContentTables tables)
    {
        // Goes one way only: each map needs a row, but a row without a map is not reported here.
        var known = reader.ReadRows<TableCooking_Room>().Select(row => row.id).ToHashSet();
        reader.Add<TableCooking_Room>(tables.Maps.Keys
            .Where(map => !known.Contains(map))
            .Select(map => new TableFault("", "", $"restaurant {map} has no row")));

        // Goes both ways for the maps of the worlds: the flag and the row must both be there or
        // both be absent, so a difference in either direction is a fault.
        var foodStreet = reader.ReadRows<TableFs_Info>().Select(row => row.Cooking_Id).ToHashSet();
        reader.Add<TableFs_Info>(tables.Worlds.Worlds
            .SelectMany(world => world.MapConfigs)
            .Where(map => map.IsFs != foodStreet.Contains(map.MapId))
            .Select(map => new TableFault("", $"Cooking_Id {map.MapId}", "the worlds must flag this restaurant as IsFs exactly when it has a row here")));
    }

    private static void CheckPlayerLevels(TableFileReader reader)
    {
        // Compares the order as well as the ids: 1, 3, 2 fails just as 1, 2, 4 does. An empty
        // table passes.
        var levels = reader.ReadRows<TableUser_Level>();
        if (!levels.Select(row => row.id).SequenceEqual(Enumerable.Range(1, levels.Count)))
            reader.Add<TableUser_Level>([new TableFault("", "", $"the ids must run from 1 to {levels.Count}")]);
    }

    private static void CheckSettings(TableFileReader reader, ContentTables tables)
    {
        // Only keys that the code names must be there; others in the table are no fault.
        var numbers = reader.ReadRows<TableGlobal_Config_Number>().Select(row => row.key).ToHashSet();
        reader.Add<TableGlobal_Config_Number>(KeysOf(typeof(ColorGlobalNumberConfigKey)).Except(numbers)
            .Select(key => new TableFault("", key, "a feature asks for this key, which is missing")));

        // A key that comes twice would make ToDictionary throw; its first row gives the value.
        var texts = reader.ReadRows<TableGlobal_Config_String>().DistinctBy(row => row.key).ToDictionary(row => row.key, row => row.value);
        reader.Add<TableGlobal_Config_String>(KeysOf(typeof(ColorGlobalStringConfigKey)).Except(texts.Keys)
            .Select(key => new TableFault("", key, "a feature asks for this key, which is missing")));

        // In seconds. It is a constant so that the list pattern below can match it, and it is
        // compared as text, so "0900" would not do.
        const string QuarterOfAnHour = "900";
        var videoReward = texts.GetValueOrDefault(ColorGlobalStringConfigKey.RoomRvReward, "").Split(',');
        // The ids become text, to be compared with the first part of the setting.
        var endlessEnergy = (tables.Game.RewardsConfigs ?? []).Where(row => row.Type == (int)RewardType.InfinityEnergy).Select(row => $"{row.Id}");
        // The id is only looked up once the pattern has matched. "7,900" passes if reward 7 is of
        // type InfinityEnergy; "7,600" fails on the time, and "7,900,1" on its three parts.
        if (videoReward is not [var id, QuarterOfAnHour] || !endlessEnergy.Contains(id))
        {
            reader.Add<TableGlobal_Config_String>([new TableFault("", ColorGlobalStringConfigKey.RoomRvReward,
                "the button promises 15 minutes of endless energy: the value must be that reward's id, ',' and 900")]);
        }
    }

    /// <summary>
    /// Takes the values of the constants, not the names of the fields. A public field that is not a
    /// constant would make GetRawConstantValue throw.
    /// </summary>
    private static IEnumerable<string> KeysOf(Type keys) =>
        keys.GetFields().Select(key => (string)key.GetRawConstantValue()!);
}
