using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Food;

/// <summary>What a food is good for, what it is worth, and what may be put together.</summary>
public static partial class FoodHelper
{
    /// <summary>Waits in a slot on the desk and is served from there.</summary>
    public static bool CheckIsOrderFood(FoodConfig food) => food.Servable == 1 && food.Type.Contains('f');

    public static bool CheckIfCanProvide(FoodConfig? food) => food is { Servable: 1 } && (food.Type.Contains('e') || food.Type.Contains('f'));

    /// <summary>Goes into a cooker.</summary>
    public static bool CheckIfCanProcess(FoodConfig food) => food.Type.Contains('b');

    /// <summary>Takes more parts on a plate.</summary>
    public static bool CheckIfCanMerge(FoodConfig food) => food.Type.Contains('c');

    public static bool CheckIsFoodScorched(FoodConfig food) => food.Type.Contains('d');

    public static bool CheckFoodUnlock(LevelCollection context, int foodId) => CheckFoodUnlock(context, foodId, context.LevelId);

    /// <summary>The same for another level of the restaurant.</summary>
    public static bool CheckFoodUnlock(LevelCollection context, int foodId, int levelId) =>
        context.MapConfigSet.GetFoodConfigByFoodId(foodId) is { } food && levelId >= food.UnlockLevel;

    /// <summary>The upgrade level of a food, or -1 while it is locked.</summary>
    public static int GetFoodLevel(LevelCollection context, int foodId) =>
        CheckFoodUnlock(context, foodId) ? context.FoodLevels.GetValueOrDefault(foodId) : -1;

    /// <summary>The coins for a food. A dish is worth its parts, each as often as its recipe says.</summary>
    public static int GetFoodPrice(LevelCollection context, int foodId)
    {
        var map = context.MapConfigSet;
        if (map.GetFoodConfigByFoodId(foodId) is not { } food)
            return 0;
        if (food is { Ingredients.Count: > 0, FormulaId: >= 1 })
        {
            var formula = map.GetFormulaConfigById(food.FormulaId);
            return food.Ingredients.Sum(part => GetFoodPrice(context, part) * GetPriceWeight(formula, part));
        }

        if (food is { Ingredients.Count: > 0, Price.Count: 0 })
        {
            var maker = map.FormulaConfigs.FirstOrDefault(formula => formula.OutPut == foodId);
            return maker?.Ingredients is [var first, ..] ? GetFoodPrice(context, first) : 0;
        }

        var level = GetFoodLevel(context, foodId);
        return level < 0 || level >= food.Price.Count ? 0 : food.Price[level];
    }

    /// <summary>Parts go onto a dish by falling priority; those of the same priority in any order.</summary>
    public static bool CheckIfCanInsertChildFood(FormulaConfig formula, IReadOnlyList<int> currentChildren, int child)
    {
        var priority = -1;
        for (var i = 0; i < formula.Ingredients.Count; i++)
        {
            if (formula.Ingredients[i] == child)
                priority = formula.Priority[i];
        }

        if (!formula.Ingredients.Contains(child))
            return false;
        for (var i = 0; i < formula.Ingredients.Count; i++)
        {
            if (formula.Priority[i] > priority && !currentChildren.Contains(formula.Ingredients[i]))
                return false;
        }

        return true;
    }

    /// <summary>What must lie on a plate for a dish: the dish itself, or what goes into its last cooker. Null when it needs no plate.</summary>
    public static FoodConfig? FindOnPlate(MapConfigSet map, int dishId)
    {
        if (map.GetFoodConfigByFoodId(dishId) is not { Ingredients.Count: > 0 } dish)
            return null;
        return map.GetFormulaConfigById(dish.FormulaId)?.Ingredients is [var raw] && !dish.Ingredients.Contains(raw)
            ? map.GetFoodConfigByFoodId(raw)
            : dish;
    }

    public static void PlayFoodSound(LevelCollection context, int foodId)
    {
        if (context.MapConfigSet.GetFoodConfigByFoodId(foodId) is { Audio.Length: > 0 } food)
            Manager<AudioManager>.Instance.PlaySound(food.Audio);
    }

    private static int GetPriceWeight(FormulaConfig? formula, int part)
    {
        for (var i = 0; i < formula?.Ingredients.Count; i++)
        {
            if (formula.Ingredients[i] == part)
                return formula.PriceWeights[i];
        }

        return 1;
    }
}
