using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>The recipes of a restaurant. Each has the id of the food that it makes.</summary>
public sealed class RecipeList
{
    private const int HighestPriority = 10;

    private readonly Dictionary<int, FormulaConfig> _recipes = [];

    public IReadOnlyList<FormulaConfig> All => [.. _recipes.Values];

    /// <summary>A cooker makes a food out of another one, or out of nothing.</summary>
    public int Cook(FoodConfig product, FoodConfig? from = null) =>
        from is null ? Add(product, [], []) : Add(product, [from.Id], [1]);

    /// <summary>Parts become a dish on a plate, those of low layers first.</summary>
    public int Combine(Mix mix, FoodConfig product) =>
        Add(product, product.Ingredients, [.. mix.Parts.Select(part => HighestPriority - part.Layer)]);

    private int Add(FoodConfig product, IReadOnlyList<int> ingredients, IReadOnlyList<int> priorities)
    {
        _recipes.TryAdd(product.Id, new FormulaConfig
        {
            Id = product.Id,
            OutPut = product.Id,
            Ingredients = ingredients,
            Priority = priorities,
            PriceWeights = [.. ingredients.Select(_ => 1)],
        });
        return product.Id;
    }
}
