using Quillo.ContentBuild.Tables.Restaurants;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Checking;

/// <summary>
/// Finds foods that have neither a source nor a cooker, and names the first menu with a dish that needs them: nobody could ever
/// serve it.
/// </summary>
public sealed class MenusCheck : ICheck
{
    /// <summary>The tables with menus, and what a row of each is called.</summary>
    private static readonly (string Table, string Column, string Row)[] Menus =
        [("levels", "level", "level *"), ("evening", "wave", "wave * of the evening"), ("trail", "level", "level * of the trail")];

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        var restaurants = Path.Combine(folders.Source, "tables", "restaurants");
        return Directory.Exists(restaurants) ? Directory.EnumerateFiles(restaurants, "*.sheet").SelectMany(Check) : [];
    }

    private static List<Problem> Check(string file)
    {
        try
        {
            var sheets = new RestaurantSheets(file);
            var supply = new Supply(RestaurantFile.Build(sheets));
            return
            [
                .. Menus
                    .SelectMany(menu => sheets.RowsIfAny(menu.Table).SelectMany(row => Check(row, menu.Row.Replace("*", row[menu.Column]), supply)))
                    .DistinctBy(static found => found.Missing)
                    .Select(static found => found.Problem),
            ];
        }
        catch (ContentException)
        {
            // The build has told what is wrong.
            return [];
        }
    }

    private static IEnumerable<(string Missing, Problem Problem)> Check(SheetRow row, string level, Supply supply) =>
        from dish in row.Names("menu").Select(static item => item.Split(' ')[0])
        let missing = supply.FindMissing(dish)
        where missing is not null
        select (missing, row.Wrong($"The dish \"{dish}\" of {level} {(missing == dish ? "" : $"needs \"{missing}\", which ")}has neither a source nor a cooker.").Problem);

    /// <summary>Where the foods of a restaurant come from.</summary>
    private sealed class Supply
    {
        private readonly Dictionary<int, FoodConfig> _foods;
        private readonly HashSet<int> _sources;
        private readonly ILookup<int, IReadOnlyList<int>> _cooked;

        /// <summary>What is looked for at the moment. A food that goes into itself can't be had.</summary>
        private readonly HashSet<int> _wanted = [];

        public Supply(MapTables tables)
        {
            _foods = tables.FoodConfigs!.ToDictionary(static food => food.Id);

            // A slot has a limit: what waits there has to be cooked.
            _sources = [.. tables.FoodRegionConfigs!.Where(static source => source.Limit < 0).Select(static source => source.SupplyMaterial)];
            var recipes = tables.FormulaConfigs!.ToDictionary(static recipe => recipe.Id);
            _cooked = tables.CookRegionConfigs!
                .SelectMany(static cooker => new[] { cooker.PhaseFormulaId1, cooker.PhaseFormulaId2, cooker.PhaseFormulaId3 })
                .Distinct()
                .Where(recipes.ContainsKey)
                .ToLookup(id => recipes[id].OutPut, id => recipes[id].Ingredients);
        }

        /// <summary>What can't be had, of all that goes into a dish; null when it can be served, or is no dish, which the build tells.</summary>
        public string? FindMissing(string dish) => _foods.Values.FirstOrDefault(food => food.Name == dish) is { } food ? FindMissing(food.Id) : null;

        private string? FindMissing(int id)
        {
            if (_sources.Contains(id))
                return null;
            if (!_wanted.Add(id))
                return _foods[id].Name;
            var missing = _cooked.Contains(id) ? FindMissing(_cooked[id].First())
                : _foods[id].Ingredients.Count > 0 ? FindMissing(_foods[id].Ingredients)
                : _foods[id].Name;
            _wanted.Remove(id);
            return missing;
        }

        private string? FindMissing(IEnumerable<int> parts) => parts.Select(FindMissing).FirstOrDefault(static missing => missing is not null);
    }
}
