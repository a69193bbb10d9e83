/*
 * Joins the checks for one restaurant. Check indexes foods and recipes by id once and shares these
 * indexes with LevelTableRules, FoodTableRules and DeskTableRules; CheckUpgrades follows with the
 * upgrade rows. The results are spread into one collection, so the checks have run when Check
 * returns.
 */
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.Game.Data.Rules;

/// <summary>What the tables of a restaurant must keep, so that its levels can be played to the end.</summary>
public static class MapTableRules
{
    public static IEnumerable<TableFault> Check(MapTables tables)
    {
        var foods = (tables.FoodConfigs ?? []).ToIndex(food => food.Id);
        var formulas = (tables.FormulaConfigs ?? []).ToIndex(formula => formula.Id);
        return
        [
            .. LevelTableRules.Check(tables, foods),
            .. FoodTableRules.Check(tables, foods, formulas),
            .. DeskTableRules.Check(tables, foods, formulas),
            .. CheckUpgrades(tables, foods),
        ];
    }

    /// <summary>The game takes the rows three by three: one for each level of an item.</summary>
    private static IEnumerable<TableFault> CheckUpgrades(MapTables tables, Dictionary<int, FoodConfig> foods)
    {
        const string Table = ConfigConst.C_UpgradeTableName;
        var areas = DeskTableRules.Areas(tables);
        // Items are cut by position, not by Id. If one row is missing, the block takes the first
        // row of the next item, and the blocks after it are shifted as well. A last block may be
        // short but never empty, so steps[0] exists.
        foreach (var steps in (tables.UpgradeConfigs ?? []).Chunk(UpgradeConfig.MaxLevel + 1))
        {
            var name = $"Id {steps[0].Id}";
            if (!steps.Select(step => (step.Id, step.Level)).SequenceEqual([(steps[0].Id, 0), (steps[0].Id, 1), (steps[0].Id, 2)]))
                yield return new TableFault(Table, name, "an item needs three rows one after another, of Level 0, 1 and 2");
            // One row of the block without foods and areas is enough for this fault.
            if (steps.Any(step => step.FoodIds.Count + step.AreaIds.Count == 0))
                yield return new TableFault(Table, name, "the upgrade makes no food and no area better");
            foreach (var food in steps.SelectMany(step => step.FoodIds).Distinct().Where(food => !foods.ContainsKey(food)))
                yield return new TableFault(Table, name, $"there is no food {food}");
            foreach (var area in steps.SelectMany(step => step.AreaIds).Distinct().Where(area => !areas.Contains(area)))
                yield return new TableFault(Table, name, $"there is no area {area}");
            // RecommendLevel is only checked below MaxLevel, so the row of the highest level may
            // hold any value.
            foreach (var step in steps.Where(step => step.Level < UpgradeConfig.MaxLevel && LevelRules.OpensTooLate(step.RecommendLevel)))
                yield return new TableFault(Table, $"{name}, Level {step.Level}", LevelRules.TooLate(step.RecommendLevel));
        }
    }
}
