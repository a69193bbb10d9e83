using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>What a cooker makes out of one food, step by step.</summary>
/// <param name="Takes">What goes in; the product itself when the cooker makes it out of nothing.</param>
/// <param name="Recipes">One for each phase.</param>
/// <param name="IsServedAtOnce">The product goes from the cooker to the guest.</param>
public sealed record CookingJob(FoodConfig Takes, IReadOnlyList<int> Recipes, bool IsServedAtOnce)
{
    private const string Dishes = "dishes";

    /// <summary>Food went in, so it can burn; a machine that works out of nothing runs all the time.</summary>
    public bool IsCooked { get; init; }

    public int Recipe(int phase) => phase < Recipes.Count ? Recipes[phase] : 0;

    /// <summary>
    /// The jobs of a row of cookers. "a > b" turns a into b; "cola" alone makes it out of nothing; "dishes" finishes the
    /// dishes that name the cooker.
    /// </summary>
    public static IReadOnlyList<CookingJob> Of(SheetRow row, Larder larder)
    {
        if (row["cooks"] == Dishes)
            return [.. larder.FinishedIn(row["node"]).Select(job => Make([job.Raw, job.Dish], row, larder, isServedAtOnce: true))];

        var chains = row.Names("cooks")
            .Select(chain => chain.Split('>', StringSplitOptions.TrimEntries).Select(name => larder.Find(name, row)).ToList())
            .ToList();
        if (chains.Count > 1)
            chains.ForEach(chain => chain[0].Ingredients = [chain[^1].Id]);
        return [.. chains.Select(chain => Make(chain, row, larder, isServedAtOnce: false))];
    }

    private static CookingJob Make(IReadOnlyList<FoodConfig> chain, SheetRow row, Larder larder, bool isServedAtOnce)
    {
        if (chain.Count == 1)
            return new CookingJob(chain[0], [larder.Recipes.Cook(chain[0])], isServedAtOnce);

        var recipes = chain.Skip(1).Select((product, i) => larder.Recipes.Cook(product, chain[i])).ToList();
        if (row.Has("burns to"))
            recipes.Add(larder.Recipes.Cook(larder.Find(row["burns to"], row), chain[^1]));
        return new CookingJob(chain[0], recipes, isServedAtOnce) { IsCooked = true };
    }
}
