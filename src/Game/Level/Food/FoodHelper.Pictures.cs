using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Food;

/// <summary>Dresses the pictures of foods: what a dish is made of, and how far its parts are upgraded.</summary>
public static partial class FoodHelper
{
    internal const string StaticSprites = "StaticSprites";

    /// <summary>A free order picture of a food, ready to fly; null when it has none.</summary>
    public static SceneObject? GenerateFlyFoodNodeFromPool(LevelCollection context, int foodId, Vector2 worldPosition)
    {
        if (context.MapConfigSet.GetFoodConfigByFoodId(foodId) is not { } food
            || Manager<GameItemPool>.Instance.GetFlyFoodClone(food.OrderPrefab) is not { } picture)
            return null;
        picture.Transform.Position = worldPosition;
        InitFoodNode(context, foodId, picture);
        return picture;
    }

    /// <summary>Shows a food in its order picture, as it hangs in bubbles and flies to guests.</summary>
    public static void InitFoodNode(LevelCollection context, int foodId, SceneObject sourceTs)
    {
        if (sourceTs.Find("Checked") is { } mark)
        {
            if (mark.Get<Image>() is { } image)
                image.Sprite = Stage.Current.Assets.Sprite("UICommon/icon_checked2");
            mark.SetActive(false);
        }

        if (sourceTs.Find("Scale") is not { } scale)
            return;
        scale.SetActive(true);
        var food = context.MapConfigSet.GetFoodConfigByFoodId(foodId);
        if (food is { Ingredients.Count: > 0 })
            ShowDish(context, food, scale, static part => part.OrderHungPoint, picture => RefreshStaticSprites(context, foodId, picture));
        else
            ShowSingleFood(context, foodId, scale);
        RefreshDependOn(context, foodId, scale);
    }

    /// <summary>
    /// Shows the parts of a dish on their nodes and hides all others. A node may name another one that shows while
    /// nothing hangs on it.
    /// </summary>
    /// <param name="context">The level.</param>
    /// <param name="dish">What is shown; null for nothing.</param>
    /// <param name="scale">Holds a node for each part.</param>
    /// <param name="hungPoint">Tells the nodes of a part, separated by commas.</param>
    /// <param name="refreshStatic">Dresses what shows whatever the dish is.</param>
    public static void ShowDish(
        LevelCollection context,
        FoodConfig? dish,
        SceneObject scale,
        Func<FoodConfig, string> hungPoint,
        Action<SceneObject> refreshStatic)
    {
        var hung = FindParts(context, dish, scale, hungPoint);
        foreach (var child in scale.Children)
        {
            if (child.Name.Contains(StaticSprites))
                refreshStatic(child);
            else
                child.SetActive(hung.ContainsKey(child));
        }

        foreach (var (node, part) in hung)
            GameHelper.RefreshByUpgradeLevel(node, GetFoodLevel(context, part), true);
        foreach (var child in scale.Children)
        {
            if (child.Name.Contains(StaticSprites) || hung.ContainsKey(child))
                continue;
            var food = context.MapConfigSet.FoodConfigs.FirstOrDefault(food => hungPoint(food) == child.Name);
            if (food is not { MutexHungPoint.Length: > 0 } || scale.Find(food.MutexHungPoint) is not { } placeholder)
                continue;
            placeholder.SetActive(true);
            GameHelper.RefreshByUpgradeLevel(placeholder, GetFoodLevel(context, food.Id), true);
        }
    }

    /// <summary>Whether a part shows on a node of its dishes. In orders, and when they are finished, it may have several.</summary>
    public static bool HangsOn(FoodConfig part, string node) =>
        part.FoodHungPoint == node || part.OrderHungPoint.Split(',').Contains(node);

    /// <summary>Shows a decoration of a dish, such as a flag, only over all the parts that it needs.</summary>
    public static void RefreshDependOn(LevelCollection context, int foodId, SceneObject sourceTs)
    {
        var plate = context.MapConfigSet.PlateRegionConfigs.FirstOrDefault(plate => plate.SupplyMaterials.Contains(foodId));
        if (plate is not { DependOnFoodNode.Length: > 0 } || sourceTs.Find(plate.DependOnFoodNode) is not { } node)
            return;
        node.SetActive(HasAll(context.MapConfigSet.GetFoodConfigByFoodId(foodId), plate.DependOnFoodList));
    }

    /// <summary>Whether a dish has all the parts that a decoration needs.</summary>
    public static bool HasAll(FoodConfig? dish, IReadOnlyList<int> parts) =>
        dish is not null && parts.Count > 0 && parts.All(part => dish.Ingredients.Contains(part));

    /// <summary>Dresses what belongs to a food's dishes, such as a cup, by the upgrades to which its devices bind it.</summary>
    public static void RefreshStaticSprites(LevelCollection context, int foodId, SceneObject staticSpritesRoot)
    {
        staticSpritesRoot.SetActive(true);
        var map = context.MapConfigSet;
        if (map.PlateRegionConfigs.FirstOrDefault(plate => plate.SupplyMaterials.Contains(foodId)) is { } plate)
            RefreshStaticSprites(context, plate.StaticSpritesBindFood, plate.StaticSpritesBindArea, staticSpritesRoot);
        if (map.FoodRegionConfigs.FirstOrDefault(source => source.SupplyMaterial == foodId) is { } source)
            RefreshStaticSprites(context, source.StaticSpritesBindFood, source.StaticSpritesBindArea, staticSpritesRoot);
    }

    /// <summary>Shows the look for the upgrades of a food or, without one, of an area of the desk.</summary>
    public static void RefreshStaticSprites(LevelCollection context, int bindFood, int bindArea, SceneObject staticSpritesRoot)
    {
        staticSpritesRoot.SetActive(true);
        if (bindFood >= 1)
            GameHelper.RefreshByUpgradeLevel(staticSpritesRoot, GetFoodLevel(context, bindFood), true);
        else if (bindArea >= 1)
            GameHelper.RefreshByUpgradeLevel(staticSpritesRoot, GameHelper.GetAreaLevel(context, bindArea), true);
    }

    private static void ShowSingleFood(LevelCollection context, int foodId, SceneObject scale)
    {
        var level = GetFoodLevel(context, foodId);
        GameHelper.RefreshByUpgradeLevel(scale, level, true);
        foreach (var child in scale.Children)
        {
            if (child.Name.Contains(StaticSprites))
                RefreshStaticSprites(context, foodId, child);
        }

        if (scale.Find("food") is not { } picture)
            return;
        picture.SetActive(true);
        GameHelper.RefreshByUpgradeLevel(picture, level, true);
    }

    /// <summary>The nodes on which the parts of a dish hang.</summary>
    private static Dictionary<SceneObject, int> FindParts(
        LevelCollection context, FoodConfig? dish, SceneObject scale, Func<FoodConfig, string> hungPoint)
    {
        var nodes = new Dictionary<SceneObject, int>();
        foreach (var id in dish?.Ingredients ?? [])
        {
            if (context.MapConfigSet.GetFoodConfigByFoodId(id) is not { } part || part.OrderPrefab != dish!.OrderPrefab)
                continue;
            foreach (var name in hungPoint(part).Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            {
                if (scale.Find(name) is { } node)
                    nodes[node] = id;
            }
        }

        return nodes;
    }
}
