using Quillo.Engine;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.Game.UI.Common;

/// <summary>Which kitchen upgrades the player may buy.</summary>
public static partial class CommonUtils
{
    /// <summary>
    /// The level that opens an upgrade: its own, else that of its first food, else that of the food on its first desk
    /// area.
    /// </summary>
    public static int GetUnlockLevelId(UpgradeConfig upgrade, int mapId)
    {
        if (upgrade.UnlockLevelId > 0)
            return upgrade.UnlockLevelId;
        if (upgrade.FoodIds is [var food, ..])
            return GetUnlockLevelIdByFoodId(food, mapId);
        return upgrade.AreaIds is [var area, ..] && FindFoodOfArea(area, mapId) is { } supplied
            ? GetUnlockLevelIdByFoodId(supplied, mapId)
            : LevelIds.First;
    }

    public static int GetUnlockLevelIdByFoodId(int foodId, int mapId)
    {
        if (Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(mapId)?.GetFoodConfigByFoodId(foodId) is { } food)
            return food.UnlockLevel;
        Stage.Current.Log.Error($"### GetUnlockLevelIdByFoodId Errorr ###{foodId}");
        return LevelIds.First;
    }

    /// <summary>All upgrade levels that the player has bought in a restaurant, of foods and of cookers.</summary>
    public static (int Foods, int Cookers) GetUpgradeTotalLevelInMap(int mapId)
    {
        var foods = 0;
        var cookers = 0;
        foreach (var (id, level) in FindUpgradeData(mapId)?.UpgradeLevels ?? [])
        {
            if (level < 1 || Manager<MapConfigManager>.Instance.GetUpgradeConfigs(mapId, StringToInt(id)) is not [var upgrade, ..])
                continue;
            if (upgrade.IsFood)
                foods += level;
            else
                cookers += level;
        }
        return (foods, cookers);
    }

    /// <summary>The upgrades whose next step the player can buy now.</summary>
    public static List<int> GetCanLevelUpCookers(int mapId)
    {
        var coins = Progress.Coins;
        var isNew = FindUpgradeData(mapId) is null;
        return [.. OpenUpgrades(mapId)
            .Where(step => (isNew || IsNextStep(step, mapId)) && step.Cash <= coins)
            .Select(step => step.Id)];
    }

    /// <summary>The upgrade that helps the player most now, or 0.</summary>
    public static int GetRecommendCookerId(int mapId)
    {
        if (FindUpgradeData(mapId) is null)
            return 0;
        return OpenUpgrades(mapId)
            .Where(step => IsNextStep(step, mapId))
            .Select(next => Manager<MapConfigManager>.Instance.GetUpgradeConfigs(mapId, next.Id)!.FirstOrDefault(step => step.Level == next.Level - 1))
            .OfType<UpgradeConfig>()
            .Where(current => IsLevelUnlocked(current.RecommendLevel))
            .OrderBy(current => current.RecommendLevel)
            .ThenByDescending(current => current.RecommendPriority)
            .FirstOrDefault()?.Id ?? 0;
    }

    private static IEnumerable<UpgradeConfig> OpenUpgrades(int mapId)
    {
        var highest = Progress.CurrentMaxLevel;
        var upgrades = Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(mapId)?.UpgradeConfigs ?? [];
        return upgrades.Where(step => highest >= GetUnlockLevelId(step, mapId));
    }

    private static bool IsNextStep(UpgradeConfig step, int mapId) =>
        step.Level == (FindUpgradeData(mapId)?.UpgradeLevels.GetValueOrDefault($"{step.Id}") ?? 0) + 1;

    /// <summary>What stands on a desk area: a cooker's food counts before a source's, and that before a plate's.</summary>
    private static int? FindFoodOfArea(int areaId, int mapId)
    {
        if (Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(mapId) is not { } map)
            return null;
        return map.CookRegionConfigs.FirstOrDefault(region => region.AreaId == areaId)?.SupplyMaterial
            ?? map.FoodRegionConfigs.FirstOrDefault(region => region.AreaId == areaId)?.SupplyMaterial
            ?? map.PlateRegionConfigs.FirstOrDefault(region => region.AreaId == areaId)?.SupplyMaterials.Cast<int?>().FirstOrDefault();
    }
}
