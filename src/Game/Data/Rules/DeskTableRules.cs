/*
 * Finds faults in the rows of cookers, plates, food sources and unlocks, and yields them one by
 * one as the caller enumerates. Check groups the cooker rows by area and hands each row, with the
 * first row of its area, to CheckCooker; CheckPlate looks at a single plate. Both return bare
 * reasons, to which Check adds the table and the row. Foods and formulas must come indexed by
 * their ids.
 */
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.Game.Data.Rules;

/// <summary>What cookers, plates and food sources must keep.</summary>
internal static class DeskTableRules
{
    /// <summary>
    /// Upgrades count from level 0, so a list with an entry for each level is one longer than
    /// MaxLevel.
    /// </summary>
    private const int UpgradeLevels = UpgradeConfig.MaxLevel + 1;

    public static IEnumerable<TableFault> Check(
        MapTables tables, Dictionary<int, FoodConfig> foods, Dictionary<int, FormulaConfig> formulas)
    {
        foreach (var cooker in (tables.CookRegionConfigs ?? []).GroupBy(row => row.AreaId))
        {
            // Groups keep the order of the table, so First is the area's first row as written. A
            // fault in its times is reported once for each row of the area that uses the phase.
            foreach (var reason in cooker.SelectMany(row => CheckCooker(row, cooker.First(), foods, formulas)))
                yield return new TableFault(ConfigConst.C_CookRegionTableName, $"AreaId {cooker.Key}", reason);
        }
        foreach (var plate in tables.PlateRegionConfigs ?? [])
        {
            foreach (var reason in CheckPlate(plate, foods))
                yield return new TableFault(ConfigConst.C_TrayRegionTableName, $"AreaId {plate.AreaId}", reason);
        }
        foreach (var source in (tables.FoodRegionConfigs ?? []).Where(source => !foods.ContainsKey(source.SupplyMaterial)))
            yield return new TableFault(ConfigConst.C_DishRegionTableName, $"AreaId {source.AreaId}", $"there is no food {source.SupplyMaterial}");

        var areas = Areas(tables);
        foreach (var unlock in tables.UnlockRegionConfigs ?? [])
        {
            if (!areas.Contains(unlock.Id))
                yield return new TableFault(ConfigConst.C_UnlockRegionTableName, $"Id {unlock.Id}", "there is no such area");
            if (unlock.LevelRange.Count is not (0 or 2))
                yield return new TableFault(ConfigConst.C_UnlockRegionTableName, $"Id {unlock.Id}", "LevelRange needs a first and a last level");
        }
    }

    public static HashSet<int> Areas(MapTables tables) =>
    [
        .. (tables.CookRegionConfigs ?? []).Select(row => row.AreaId),
        .. (tables.PlateRegionConfigs ?? []).Select(row => row.AreaId),
        .. (tables.FoodRegionConfigs ?? []).Select(row => row.AreaId),
    ];

    /// <summary>All rows of an area cook with the times of its first row.</summary>
    private static IEnumerable<string> CheckCooker(
        CookRegionConfig row, CookRegionConfig first, Dictionary<int, FoodConfig> foods, Dictionary<int, FormulaConfig> formulas)
    {
        if (!foods.ContainsKey(row.SupplyMaterial))
            yield return $"there is no food {row.SupplyMaterial}";
        if (row.AnimSpeedRatio.Count is not (0 or UpgradeLevels))
            yield return $"AnimSpeedRatio needs {UpgradeLevels} entries";

        foreach (var (phase, formulaId, times) in new[]
        {
            (1, row.PhaseFormulaId1, first.PhaseTime1),
            (2, row.PhaseFormulaId2, first.PhaseTime2),
            (3, row.PhaseFormulaId3, first.PhaseTime3),
        })
        {
            // Phases 2 and 3 may be left out with a recipe id below 1, and then their times aren't
            // looked at. Phase 1 is not optional: an id of 0 there still goes on to the lookup.
            if (formulaId < 1 && phase > 1)
                continue;
            if (!formulas.ContainsKey(formulaId))
                yield return $"PhaseFormulaId{phase} names the recipe {formulaId}, which is missing";
            if (times.Count != UpgradeLevels)
                yield return $"PhaseTime{phase} needs {UpgradeLevels} entries";
        }

        // A missing recipe gives null here and doesn't match; the loop above has already reported
        // it.
        if (formulas.GetValueOrDefault(row.PhaseFormulaId1) is { Ingredients.Count: > 0 } && first.AutoStart != 1)
            yield return "a cooker that takes raw food needs AutoStart 1, or it never begins";
    }

    private static IEnumerable<string> CheckPlate(PlateRegionConfig plate, Dictionary<int, FoodConfig> foods)
    {
        foreach (var id in plate.SupplyMaterials.Where(id => !foods.ContainsKey(id)))
            yield return $"there is no food {id}";

        // Unknown foods and an empty list count as no match, so a plate with only foods of two
        // ingredients is reported like one with none.
        if (!plate.SupplyMaterials.Any(id => foods.GetValueOrDefault(id) is { Ingredients.Count: 1 }))
            yield return "nothing can begin on it: SupplyMaterials needs a food of exactly one ingredient";
    }
}
