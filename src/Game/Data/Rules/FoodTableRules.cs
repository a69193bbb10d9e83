/*
 * Yields the faults of foods and recipes while the caller enumerates them. Check passes each food
 * to CheckFood, which returns bare reasons, and looks up the ids of each recipe itself. CheckFood
 * asks HasPrice whether a servable food ends up with a price; HasPrice calls itself for the
 * ingredients, with the same foods and formulas.
 */
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.Game.Data.Rules;

/// <summary>What foods and recipes must keep.</summary>
internal static class FoodTableRules
{
    private const int UpgradeLevels = UpgradeConfig.MaxLevel + 1;

    public static IEnumerable<TableFault> Check(
        MapTables tables, Dictionary<int, FoodConfig> foods, Dictionary<int, FormulaConfig> formulas)
    {
        foreach (var food in tables.FoodConfigs ?? [])
        {
            foreach (var reason in CheckFood(food, foods, formulas))
                yield return new TableFault(ConfigConst.C_FoodTableName, $"Id {food.Id}", reason);
        }
        foreach (var formula in tables.FormulaConfigs ?? [])
        {
            // The output is checked like an ingredient, and Distinct keeps a food used twice from
            // being reported twice.
            foreach (var id in formula.Ingredients.Append(formula.OutPut).Distinct().Where(id => !foods.ContainsKey(id)))
                yield return new TableFault(ConfigConst.C_FormulaTableName, $"Id {formula.Id}", $"there is no food {id}");
        }
    }

    private static IEnumerable<string> CheckFood(
        FoodConfig food, Dictionary<int, FoodConfig> foods, Dictionary<int, FormulaConfig> formulas)
    {
        foreach (var id in food.Ingredients.Where(id => !foods.ContainsKey(id)))
            yield return $"there is no food {id} for it to be made of";
        if (food.Price.Count is not (0 or UpgradeLevels))
            yield return $"Price needs {UpgradeLevels} entries";
        if (food.Servable == 1 && !food.Type.Contains('e') && !food.Type.Contains('f'))
            yield return $"a servable food needs 'e' or 'f' in its Type, which is '{food.Type}'";
        if (food.Servable == 1 && !HasPrice(food, foods, formulas.Values, depth: 0))
            yield return "guests would pay nothing for it: it or an ingredient lacks a Price";
        if (food.FormulaId < 1)
            yield break;
        if (!formulas.TryGetValue(food.FormulaId, out var formula))
            yield return $"there is no recipe {food.FormulaId}";
        else if (formula.Priority.Count != formula.Ingredients.Count || formula.PriceWeights.Count != formula.Ingredients.Count)
            yield return $"recipe {formula.Id} needs a Priority and a PriceWeights entry for each ingredient";
        foreach (var id in food.Ingredients)
        {
            // Unknown ingredients are passed over, as the first loop has reported them.
            if (foods.TryGetValue(id, out var part) && part.FoodHungPoint.Length == 0)
                yield return $"its ingredient {id} needs a FoodHungPoint to go onto a plate";
        }
    }

    /// <summary>Whether the game finds a price: a dish is worth its ingredients, a cooked food what went into it.</summary>
    private static bool HasPrice(
        FoodConfig food, Dictionary<int, FoodConfig> foods, IReadOnlyCollection<FormulaConfig> formulas, int depth)
    {
        const int Deepest = 10;
        // Foods can name each other in a circle, which would recurse without end; more than 10
        // steps down, the food counts as having no price.
        if (depth > Deepest)
            return false;
        // The dish's own Price plays no part here, and a single ingredient without a price fails
        // the whole dish.
        if (food.Ingredients.Count > 0 && food.FormulaId >= 1)
            return food.Ingredients.All(PartHasPrice);
        if (food.Price.Count > 0 || food.Ingredients.Count == 0)
            return food.Price.Count == UpgradeLevels;
        // Only a food with ingredients but neither a Price nor a recipe id of its own gets here.
        // The first recipe that makes it stands for it, and of that only the first ingredient
        // counts; no such recipe means no price.
        return formulas.FirstOrDefault(formula => formula.OutPut == food.Id)?.Ingredients is [var first, ..] && PartHasPrice(first);

        bool PartHasPrice(int id) => foods.TryGetValue(id, out var part) && HasPrice(part, foods, formulas, depth + 1);
    }
}
