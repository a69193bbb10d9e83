using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Activities;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>
/// Writes the levels of the trail: what they ask for, who comes, and the kitchen that everybody has there, with the upgrades
/// that the game recommends until some usual level.
/// </summary>
public static class TrailBook
{
    /// <param name="rows">A row for each level.</param>
    /// <param name="sheets">The restaurant in which they are played.</param>
    /// <param name="restaurant">What has become of it.</param>
    public static NoDieChallengeTables Write(IReadOnlyList<SheetRow> rows, RestaurantSheets sheets, MapTables restaurant)
    {
        var larder = new Larder(sheets);
        var upgrades = restaurant.UpgradeConfigs ?? [];
        var levels = new List<NoDieChallengeLevelConfig>();
        var timelines = new List<TimelineConfig>();
        var kitchens = new List<Dictionary<string, int>>();
        IReadOnlyList<string> menu = [];
        foreach (var row in rows)
        {
            menu = row.Has("menu") ? row.Names("menu") : menu;
            var number = levels.Count + 1;
            var kitchen = sheets.Level(row, "kitchen");
            var guests = new OrderBook(row, number, larder).Draw(menu);
            var goal = LevelGoal.Of(row, guests, new AdvisedPrices(larder.Foods, upgrades, kitchen));
            timelines.Add(new TimelineConfig { LevelId = number, Infos = guests });
            kitchens.Add(Equip(number, kitchen, upgrades));
            levels.Add(new NoDieChallengeLevelConfig
            {
                ActivityLevelId = number,
                UnlockStatusLevelId = kitchen,
                OverlappedDefaultPatience = row.Number("patience"),
                LevelFailType = LevelBook.RuleOf(row),
                LevelPassType = goal.Kind,
                LevelPassValue = goal.Value,
                Timeout = row.Number("time"),
            });
        }

        return new NoDieChallengeTables { Level = levels, Timeline = timelines, ActivityUpgrade = kitchens };
    }

    private static Dictionary<string, int> Equip(int number, int kitchen, IReadOnlyList<UpgradeConfig> upgrades)
    {
        var levels = upgrades
            .GroupBy(static step => step.Id)
            .ToDictionary(
                static steps => $"{steps.Key}",
                steps => steps.Count(step => step.Level < UpgradeConfig.MaxLevel && step.RecommendLevel <= kitchen));
        levels[KitchenRows.LevelMember] = number;
        return levels;
    }
}
