/*
 * Fills the table of a lost level from the level's result. Show works out how many places are in
 * use and how many count as served, switches each place between its Served and Missing child, and
 * passes the Dish node of the visible one to ShowDish or ShowGoal. Both hide what that node held
 * before they show a picture.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;

namespace Quillo.Game.Level.Windows;

/// <summary>The table of a lost level: how much of the goal stands on it, and how little was missing.</summary>
internal static class ServedPlaces
{
    private const float DishScale = 0.95f;

    public static void Show(SceneObject table, LevelCollection level)
    {
        var result = level.LevelResult;
        var places = table.Children;
        // A goal below the number of places uses only that many: a goal of 3 on 5 places shows 3.
        var count = Math.Min(places.Count, result.NeedScore);

        // A goal that is missed leaves at least one place empty, however many each stands for.
        var served = Math.Min(count - 1, result.CurrentScore * count / result.NeedScore);
        // Without this the cap above would leave a gap in a goal that was met. Below the goal the
        // share rounds down: 7 of 12 on 5 places gives 35 / 12, so 2 are served.
        if (result.CurrentScore >= result.NeedScore)
            served = count;
        var dishes = result.PassType == GamePassTypeEnum.E_Dish ? FindDishes(level) : [];
        // Hidden places are filled too, so the dish index is held to the last one. Seven dishes on
        // 5 places give indexes 0, 1, 2, 4 and 5.
        for (var i = 0; i < places.Count; i++)
        {
            places[i].SetActive(i < count);
            places[i].Find("Served")!.SetActive(i < served);
            places[i].Find("Missing")!.SetActive(i >= served);
            var dish = places[i].Find(i < served ? "Served/Dish" : "Missing/Dish")!;
            if (dishes.Count == 0)
                ShowGoal(dish, level);
            else
                ShowDish(dish, level, dishes[Math.Min(i * dishes.Count / count, dishes.Count - 1)]);
        }
    }

    /// <summary>All dishes that were served, those of a kind side by side.</summary>
    private static List<FoodConfig> FindDishes(LevelCollection level) =>
    [
        .. from kind in level.LevelResult.ServeFoodCountMap
           let dish = level.MapConfigSet.FoodConfigs.FirstOrDefault(food => food.Name == kind.Key)
           where dish is not null
           from _ in Enumerable.Range(0, kind.Value)
           select dish,
    ];

    private static void ShowGoal(SceneObject place, LevelCollection level)
    {
        Clear(place);
        place.Find("Icon")!.SetActive(true);
        place.Find("Icon")!.Get<Image>()!.Sprite = GoalView.PictureOf(level);
    }

    private static void ShowDish(SceneObject place, LevelCollection level, FoodConfig dish)
    {
        Clear(place);
        // When the pool has no picture for the dish, the place shows the goal's picture instead.
        if (Manager<GameItemPool>.Instance.GetOrderFoodClone(level, place, dish) is not { } picture)
        {
            ShowGoal(place, level);
            return;
        }

        FoodHelper.InitFoodNode(level, dish.Id, picture);
        picture.SetActive(true);
        picture.Transform.LocalPosition = default;
        picture.Transform.Scale = new(DishScale);
    }

    /// <summary>
    /// Hides the Icon as well, which is why ShowGoal has to switch it on again.
    /// </summary>
    private static void Clear(SceneObject place)
    {
        foreach (var picture in place.Children)
            picture.SetActive(false);
    }
}
