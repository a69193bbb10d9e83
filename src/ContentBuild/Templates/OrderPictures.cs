using Quillo.Engine.Templates;
using Quillo.Game.Data.Maps;

namespace Quillo.ContentBuild.Templates;

/// <summary>Compares the order pictures of a restaurant with its foods.</summary>
/// <param name="find">Finds a picture by its name.</param>
/// <param name="tables">The restaurant.</param>
internal sealed class OrderPictures(Func<string, TemplateNode?> find, MapTables tables)
{
    /// <summary>The pictures that lack something, and what.</summary>
    public IEnumerable<(string Picture, string Reason)> Missing()
    {
        var foods = (tables.FoodConfigs ?? []).ToDictionary(food => food.Id);
        foreach (var pictured in foods.Values.Where(static food => food.OrderPrefab.Length > 0).GroupBy(static food => food.OrderPrefab))
        {
            if (find(pictured.Key) is not { } picture)
            {
                yield return (pictured.Key, "there is no such order picture");
                continue;
            }

            var parts = pictured.SelectMany(static food => food.Ingredients)
                .SelectMany(part => foods[part].OrderHungPoint.Names())
                .Select(static node => "Scale/" + node);
            foreach (var reason in picture.Without(["Checked", "Scale", .. parts.Distinct()]))
                yield return (pictured.Key, reason);
        }
    }
}
