/*
 * Turns the short names in an award's Arg1 into the full list of dishes that count for it. The
 * menu of all restaurants is read once, when the object is made; ToRows then goes through the
 * awards and asks Find for each name. A name that fits no dish stops the build with the possible
 * names, so a slip cannot leave an award that nothing fulfils.
 */
using System.Text.Json.Nodes;
using Quillo.ContentBuild.Tables.Restaurants;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables;

/// <summary>
/// The dishes that an award counts. Its row names single ones, "with tomato" for all that hold some, or "all Pizza" for all
/// that orders show by that picture. So a new dish counts without anybody thinking of the award.
/// </summary>
internal sealed class AwardDishes(IEnumerable<RestaurantSheets> restaurants)
{
    /// <summary>
    /// The blank belongs to the prefix, so cutting it from "with tomato" leaves just "tomato".
    /// </summary>
    private const string With = "with ";
    private const string All = "all ";

    /// <summary>
    /// Holds only dishes that can be served, each with the names of its ingredients.
    /// </summary>
    private readonly List<(FoodConfig Dish, HashSet<string> Parts)> _menu = [.. restaurants.SelectMany(ReadMenu)];

    public JsonArray ToRows(Sheet awards)
    {
        var rows = SheetJson.ToRows(awards);
        // Zip pairs by position, so ToRows of SheetJson must give one row for each award, in the
        // same order.
        foreach (var (award, row) in awards.Rows.Zip(rows))
        {
            // Distinct is needed because names overlap: a burger with tomato fits both its own
            // name and "with tomato". Awards of other types keep their Arg1 as written.
            if (award.Number(nameof(AchievementConfig.Type)) == (int)EAchievementType.DISH_SENT)
                row![nameof(AchievementConfig.Arg1)] = string.Join(',', award.Names(nameof(AchievementConfig.Arg1)).SelectMany(name => Find(name, award)).Distinct());
        }

        return rows;
    }

    private static IEnumerable<(FoodConfig Dish, HashSet<string> Parts)> ReadMenu(RestaurantSheets sheets)
    {
        var foods = new Larder(sheets).Foods;
        // Made from all foods before the filter, because an ingredient need not be servable
        // itself.
        var names = foods.ToDictionary(static food => food.Id, static food => food.Name);
        return foods.Where(static food => food.Servable == 1).Select(dish => (dish, dish.Ingredients.Select(part => names[part]).ToHashSet()));
    }

    /// <summary>
    /// Lists each name under which Find would accept this dish; used only for the error message.
    /// </summary>
    private static IEnumerable<string> NamesOf(FoodConfig dish, IEnumerable<string> parts) =>
        [dish.Name, All + dish.OrderPrefab, .. parts.Select(static part => With + part)];

    private List<string> Find(string name, SheetRow award)
    {
        // The prefix decides what is compared: an ingredient, the order picture or the dish's own
        // name. Case counts in all three.
        var dishes = _menu
            .Where(served => name.StartsWith(With, StringComparison.Ordinal) ? served.Parts.Contains(name[With.Length..])
                : name.StartsWith(All, StringComparison.Ordinal) ? served.Dish.OrderPrefab == name[All.Length..]
                : served.Dish.Name == name)
            .Select(static served => served.Dish.Name)
            .ToList();
        return dishes.Count > 0 ? dishes : throw award.Unknown("dish", name, _menu.SelectMany(static served => NamesOf(served.Dish, served.Parts)));
    }
}
