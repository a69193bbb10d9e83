using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>What guests pay in a level when the player has made the upgrades that the game recommends until then.</summary>
public sealed class AdvisedPrices(IReadOnlyList<FoodConfig> foods, IReadOnlyList<UpgradeConfig> upgrades, int levelId)
{
    /// <summary>A dish is worth its parts, each as far as it is upgraded.</summary>
    public int Of(int foodId)
    {
        var food = foods.First(food => food.Id == foodId);
        return food.Ingredients.Count > 0 ? food.Ingredients.Sum(Of) : food.Price[LevelOf(foodId)];
    }

    private int LevelOf(int foodId) => upgrades.Count(step =>
        step.Level < UpgradeConfig.MaxLevel && step.RecommendLevel <= levelId && step.FoodIds.Contains(foodId));
}
