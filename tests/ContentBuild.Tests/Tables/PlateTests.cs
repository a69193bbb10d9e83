/*
 * Works out what can become of a plate in each kitchen when part after part is added, and checks
 * the outcome. Additions walks from the foods of one part to all that can follow, Add finds the
 * food that a part leads to, and TakesNow decides whether the part may come yet. Three tests look
 * at the resulting list from different sides. The test of the awards stands apart and reads only
 * game.json.
 */
using System.Text.Json;
using Quillo.Game.Data;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tests.Tables;

/// <summary>Goes through everything that taps can put onto the plates of the real restaurants.</summary>
public sealed class PlateTests(BuiltTables tables) : IClassFixture<BuiltTables>
{
    [Fact]
    public void A_plate_never_holds_a_part_that_nobody_put_there()
    {
        foreach (var kitchen in Kitchens())
        {
            // Add only asks that the result holds the old parts and the new one. If [1, 2] with 3
            // led to [1, 2, 3, 4], it would go through there and be caught here.
            foreach (var (food, part, result) in Additions(kitchen))
                Assert.Equal([.. food.Ingredients.Append(part.Id).Order()], result.Ingredients.Order());
        }
    }

    [Fact]
    public void Every_dish_can_be_put_together()
    {
        foreach (var kitchen in Kitchens())
        {
            var reached = Additions(kitchen).Select(addition => addition.Result.Id).ToHashSet();
            var plated = kitchen.FoodConfigs!.Where(food => food.Ingredients.Count > 1 && food.Type.Contains('e'));
            // A dish may also be the output of a formula. One reached ingredient is enough for it
            // to count, not all of them.
            var finished = kitchen.FormulaConfigs!.Where(formula => formula.Ingredients.Any(reached.Contains)).Select(formula => formula.OutPut);

            Assert.Empty(plated.Where(food => !reached.Contains(food.Id) && !finished.Contains(food.Id)).Select(food => food.Name));
        }
    }

    /// <summary>A topping goes to the first plate that takes it, so a finished dish must not wait for one it does not need.</summary>
    [Fact]
    public void A_topping_never_turns_a_dish_into_something_that_nobody_orders()
    {
        // Only dishes that were servable before the topping matter; those still unfinished may
        // turn into anything.
        var spoilt = Kitchens().SelectMany(Additions).Where(addition => addition.Food.Servable == 1 && addition.Result.Servable != 1);

        Assert.Empty(spoilt.Select(addition => $"{addition.Food.Name} with {addition.Part.Name}"));
    }

    /// <summary>Awards name what they count, and dishes find their way to them by their parts and pictures.</summary>
    [Theory]
    [InlineData("&key.Achieve_seed", "garden-toastie house-burger margherita mushroom-pizza rossa salami-pizza tomato-burger")]
    [InlineData("&key.Achieve_drinks", "barley-tea cola green-soda lemonade mango-drink melon-juice pineapple-juice raspberry-float shake sunrise-float")]
    public void An_award_counts_every_dish_that_it_speaks_of(string award, string dishes)
    {
        var game = JsonSerializer.Deserialize(tables.Read("Configs/Cooking/CommonConfig/game.json"), TableSetJson.Default.GameTables)!;
        // Sorting lets the table list the dishes in any order, but the expected text must be in
        // ordinal order. Single also fails if an award is missing or stands there twice.
        Assert.Equal(dishes.Split(' '), game.AchievementConfigs!.Single(row => row.Desc == award).Arg1.Split(',').Order(StringComparer.Ordinal));
    }

    private IEnumerable<MapTables> Kitchens() =>
        tables.Files("Configs/Cooking", "mapconfigs.json")
            .Select(file => JsonSerializer.Deserialize(File.ReadAllText(file), TableSetJson.Default.MapTables)!);

    /// <summary>All that can happen to a plate, from its first part on.</summary>
    private static List<(FoodConfig Food, FoodConfig Part, FoodConfig Result)> Additions(MapTables kitchen)
    {
        var parts = kitchen.FoodConfigs!.Where(food => food.FoodHungPoint.Length > 0).ToList();
        var additions = new List<(FoodConfig, FoodConfig, FoodConfig)>();
        // A plate begins with a food of a single ingredient that belongs to a formula.
        var open = new Queue<FoodConfig>(kitchen.FoodConfigs!.Where(food => food.Ingredients.Count == 1 && food.FormulaId > 0));
        var seen = new HashSet<int>();
        while (open.TryDequeue(out var food))
        {
            // Several ways can lead to the same food, so it may wait in the queue more than once,
            // but it is taken further only the first time. That also keeps the work finite.
            if (!seen.Add(food.Id) || !food.Type.Contains('c'))
                continue;

            foreach (var part in parts.Where(part => !food.Ingredients.Contains(part.Id)))
            {
                // Where several foods would fit, Add takes the first in the table, so the order of
                // the rows decides.
                if (Add(kitchen, food, part) is not { } result)
                    continue;
                // Noted even if the result was seen before, so that each pair of food and part is
                // checked.
                additions.Add((food, part, result));
                open.Enqueue(result);
            }
        }

        return additions;
    }

    /// <summary>The first food that holds all of the old one and the part, if the part's turn has come.</summary>
    private static FoodConfig? Add(MapTables kitchen, FoodConfig food, FoodConfig part) =>
        kitchen.FoodConfigs!.FirstOrDefault(bigger =>
            bigger.Ingredients.Contains(part.Id)
            && food.Ingredients.All(bigger.Ingredients.Contains)
            && kitchen.FormulaConfigs!.FirstOrDefault(formula => formula.Id == bigger.FormulaId) is { } formula
            && TakesNow(formula, food.Ingredients, part.Id));

    /// <summary>
    /// A part has to wait for those of higher priority. With ingredients [10, 20, 30] and
    /// priorities [3, 2, 1], 20 needs 10 on the plate and 30 needs both; equal priorities do not
    /// wait for each other.
    /// </summary>
    private static bool TakesNow(FormulaConfig formula, IReadOnlyList<int> current, int part)
    {
        var position = formula.Ingredients.ToList().IndexOf(part);
        // The first condition also guards the index: a part outside the formula has position -1.
        // Priority needs an entry for each ingredient.
        return position >= 0 && formula.Ingredients
            .Where((_, i) => formula.Priority[i] > formula.Priority[position])
            .All(current.Contains);
    }
}
