/*
 * Fills itself in the constructor: single foods first, then the dishes, whose parts are looked up
 * among those foods. Each mix that can lie on a plate on the way to a dish becomes a food with a
 * recipe. Foods are found by name, mixes by key, and the shelf ranks decide the order in which
 * Foods lists them. Afterwards Find, PlatedOn and FinishedIn answer the code that builds cookers
 * and plates.
 */
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>
/// The foods and recipes of a restaurant. People write down single foods and finished dishes. What a plate can hold on
/// the way to a dish is worked out here, because a plate refuses a mix without a row of its own.
/// </summary>
public sealed class Larder
{
    private const int FirstStepId = 70;
    /// <summary>
    /// The rank of dishes that come out of a cooker: behind plate mixes of up to nine parts, whose
    /// rank is their number of parts, and ahead of raw foods.
    /// </summary>
    private const int FinishedDishes = 10;
    private const int PricesOfFood = 3;

    private readonly RestaurantSheets _sheets;
    private readonly List<Shelf> _shelves = [];
    private readonly Dictionary<string, FoodConfig> _foods = [];
    private readonly Dictionary<string, int> _layers = [];
    /// <summary>
    /// What lies on plates, including a full mix that still has to go into its cooker, but not the
    /// dish that comes out of it.
    /// </summary>
    private readonly List<(Mix Mix, FoodConfig Food)> _mixes = [];

    public Larder(RestaurantSheets sheets)
    {
        _sheets = sheets;
        foreach (var row in sheets.Rows("foods"))
            AddFood(row);
        AddDishes();
    }

    /// <summary>
    /// All foods. A plate takes the first row that fits, so the order matters: mixes of few parts first, raw foods last.
    /// </summary>
    public IReadOnlyList<FoodConfig> Foods => [.. _shelves.OrderBy(shelf => shelf.Rank).Select(shelf => shelf.Food)];

    /// <summary>
    /// Filled here with the recipes of mixes and finished dishes, and later by CookingJob with
    /// those of the cookers.
    /// </summary>
    public RecipeList Recipes { get; } = new();

    public FoodConfig Find(string name, SheetRow row) =>
        _foods.GetValueOrDefault(name) ?? throw row.Unknown("food", name, _foods.Keys);

    /// <summary>What a plate can hold that begins with one of these parts.</summary>
    public IEnumerable<FoodConfig> PlatedOn(IReadOnlyCollection<FoodConfig> beginnings) =>
        _mixes.Where(mix => beginnings.Contains(mix.Mix.Parts[0].Food)).Select(mix => mix.Food);

    /// <summary>The dishes that a cooker finishes, each with what goes into the cooker.</summary>
    public IEnumerable<(FoodConfig Raw, FoodConfig Dish)> FinishedIn(string device) =>
        from row in _sheets.Rows("dishes")
        where row["finished in"] == device
        select (Plated(ToMix(row)), Find(row["dish"], row));

    private void AddFood(SheetRow row)
    {
        if (!Enum.TryParse<FoodRole>(row["role"], ignoreCase: true, out var role))
            throw row.Unknown("role of a food", row["role"], Enum.GetNames<FoodRole>().Select(static name => name.ToLowerInvariant()));

        var isServed = role is FoodRole.Drink or FoodRole.Portion;
        var food = new FoodConfig
        {
            Id = row.Number("id"),
            Name = row["food"],
            Type = TypeLetter(role),
            Servable = isServed ? 1 : 0,
            UnlockLevel = _sheets.Level(row, "opens"),
            Price = row.Numbers("price"),
            Audio = row["sound"],
            OrderPrefab = row["picture"],
            FoodHungPoint = string.Join(',', row.Names("hangs on")),
            OrderHungPoint = string.Join(',', InOrders(row).Names("hangs on")),
        };
        _layers[row["food"]] = row.Number("layer");
        // Foods that are not raw get rank 0 and so come before the mixes, which start at 1. A name
        // given twice overwrites its layer above, but Add then throws.
        Add(food, role == FoodRole.Raw ? int.MaxValue : 0, row);
    }

    /// <summary>The row that names the nodes of a food in orders: some have others there than on plates.</summary>
    private SheetRow InOrders(SheetRow food) =>
        _sheets.RowsIfAny("orders").FirstOrDefault(row => row["food"] == food["food"]) ?? food;

    private void AddDishes()
    {
        // All rows are read before the first dish is added, so a dish cannot be a part of another
        // dish.
        var dishes = _sheets.Rows("dishes").Select(row => (Row: row, Mix: ToMix(row))).ToList();
        // Dishes that share a step share its food. A bun on layer 0 with patty and salad on layer
        // 1 has four steps: bun, bun and patty, bun and salad, and all three. The key includes the
        // cooker, so equal parts meant for a cooker stay apart from those served from the plate.
        var mixes = dishes
            .SelectMany(dish => dish.Mix.Steps())
            .DistinctBy(mix => mix.Key)
            .OrderBy(mix => mix.Parts.Count)
            .ToList();

        // In restaurant 3 the steps are numbered from 370; ids in the sheets must keep clear of
        // the numbers used.
        var stepId = _sheets.Map * 100 + FirstStepId;
        foreach (var mix in mixes)
        {
            // Find gives a null row when the mix is a mere step. A full mix that waits for a
            // cooker also takes a step id, because the sheet's id belongs to the dish made from it
            // below.
            var dish = dishes.Find(dish => dish.Mix.Key == mix.Key).Row;
            var grows = mixes.Any(mix.GrowsInto) ? "c" : "";
            if (dish is null)
                AddMix(mix, ToFood(mix, stepId++, grows));
            else if (mix.FinishedIn.Length > 0)
                AddMix(mix, ToFood(mix, stepId++, "b" + grows));
            else
                AddMix(mix, ToDish(mix, dish, grows + "e"));
        }

        // Runs after the loop above, since Plated needs the unfinished mix to be there already and
        // throws otherwise.
        foreach (var (row, mix) in dishes.Where(dish => dish.Mix.FinishedIn.Length > 0))
        {
            var dish = ToDish(mix, row, "e");
            dish.FormulaId = Recipes.Cook(dish, from: Plated(mix));
            Add(dish, FinishedDishes, row);
        }
    }

    private void AddMix(Mix mix, FoodConfig food)
    {
        food.FormulaId = Recipes.Combine(mix, food);
        _mixes.Add((mix, food));
        // A mix has no row of its own, so an error about it is raised on the facts.
        Add(food, mix.Parts.Count, _sheets.Facts);
    }

    private FoodConfig Plated(Mix mix) => _mixes.Single(step => step.Mix.Key == mix.Key).Food;

    private Mix ToMix(SheetRow row)
    {
        var parts = row.Names("parts").Select(name => new Part(Find(name, row), _layers[name]));
        // The lowest layer comes first, which PlatedOn and the picture in ToFood rely on. Parts of
        // one layer keep the order of the sheet.
        return new Mix([.. parts.OrderBy(part => part.Layer)], row["finished in"]);
    }

    private FoodConfig ToDish(Mix mix, SheetRow row, string type)
    {
        var dish = ToFood(mix, row.Number("id"), type);
        dish.Name = row["dish"];
        dish.Servable = 1;
        // Checked before the sums below, which read three prices from each part.
        if (mix.Parts.FirstOrDefault(static part => part.Food.Price.Count < PricesOfFood) is { } free)
            throw row.Wrong($"\"{free.Food.Name}\" needs three prices, one for each of its levels.");
        // Added up level by level: parts at 2, 3, 4 and 5, 6, 8 make a dish at 7, 9, 12.
        dish.Price = [.. Enumerable.Range(0, PricesOfFood).Select(level => mix.Parts.Sum(part => part.Food.Price[level]))];
        // Without a level of its own, the dish keeps the one from ToFood: that of its part which
        // opens last.
        if (row.Has("opens"))
            dish.UnlockLevel = _sheets.Level(row, "opens");
        return dish;
    }

    private static FoodConfig ToFood(Mix mix, int id, string type) => new()
    {
        Id = id,
        Name = "plate: " + string.Join(", ", mix.Parts.Select(part => part.Food.Name)),
        Type = type,
        UnlockLevel = mix.Parts.Max(part => part.Food.UnlockLevel),
        Ingredients = [.. mix.Parts.Select(part => part.Food.Id)],
        OrderPrefab = mix.Parts[0].Food.OrderPrefab,
        Audio = mix.Parts[^1].Food.Audio,
    };

    private void Add(FoodConfig food, int rank, SheetRow row)
    {
        // Names and ids must both be unique across single foods, mixes and dishes, as all of them
        // pass through here.
        if (!_foods.TryAdd(food.Name, food) || _shelves.Exists(shelf => shelf.Food.Id == food.Id))
            throw row.Wrong($"The food \"{food.Name}\" or its id {food.Id} is there twice.");
        _shelves.Add(new Shelf(rank, food));
    }

    private static string TypeLetter(FoodRole role) => role switch
    {
        FoodRole.Raw or FoodRole.Helping => "b",
        FoodRole.Part => "c",
        FoodRole.Burnt => "d",
        FoodRole.Drink => "e",
        FoodRole.Portion => "f",
        _ => "",
    };

    private sealed record Shelf(int Rank, FoodConfig Food);
}
