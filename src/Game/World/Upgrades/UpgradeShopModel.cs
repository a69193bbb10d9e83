using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.World.Upgrades;

/// <summary>The things of a restaurant's kitchen that can get better, as the player has them.</summary>
public sealed class UpgradeShopModel
{
    private const int Steps = UpgradeConfig.MaxLevel + 1;

    /// <param name="rows">Three for each thing, in the order of the levels.</param>
    /// <param name="mapId">The restaurant.</param>
    public UpgradeShopModel(IEnumerable<UpgradeConfig> rows, int mapId)
    {
        MapId = mapId;
        ShopItemList =
        [
            .. rows.Chunk(Steps)
                .Where(steps => steps.Length == Steps)
                .Select(steps => new UpgradeShopItemModel(steps, mapId))
                .OrderBy(item => item.StaticData.ShowPriority),
        ];
    }

    public int MapId { get; }

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<UpgradeShopItemModel> ShopItemList { get; }

    /// <summary>Everything in the restaurant is as good as it gets.</summary>
    public static bool IsAll3Star(int mapId) =>
        FindKitchen(mapId) is { } kitchen
        && RowsOf(mapId).All(row => kitchen.UpgradeLevels.GetValueOrDefault($"{row.Id}") == UpgradeConfig.MaxLevel);

    /// <summary>In some restaurant, something open of that kind can still get better.</summary>
    public static bool CanImprove(UpgradeConfigType type) => Manager<MapConfigManager>.Instance.MapConfigDict
        .SelectMany(static map => new UpgradeShopModel(map.Value.UpgradeConfigs, map.Key).ShopItemList)
        .Any(item => item is { ItemState: not UpgradeShopItemState.Locked, IsMaxLevel: false } && item.StaticData.UpgradeConfigType == type);

    /// <summary>Something is open that the player has not been shown.</summary>
    public static bool HasNewItem(int mapId)
    {
        var kitchen = FindKitchen(mapId);
        return RowsOf(mapId).Any(row =>
            CommonUtils.IsPassedLevel(CommonUtils.GetUnlockLevelId(row, mapId))
            && kitchen?.NewUpgradeIntroduce.GetValueOrDefault($"{row.Id}") != true);
    }

    /// <summary>Something in the restaurant can get better at once, for the experience that it has.</summary>
    public static bool HasReadyItem(int mapId) => new UpgradeShopModel(RowsOf(mapId), mapId).ShopItemList
        .Any(static item => item is { ItemState: not UpgradeShopItemState.Locked, HasEnoughExp: true });

    /// <summary>The thing that is recommended for a level, or -1.</summary>
    public int FindRecommendUpgradeConfigId(UpgradeConfigType type, int levelId) => ShopItemList
        .Where(item => item is { ItemState: not UpgradeShopItemState.Locked, IsMaxLevel: false } && item.StaticData.UpgradeConfigType == type)
        .Select(item => item.StaticData)
        .Where(row => row.RecommendLevel <= levelId && CommonUtils.IsLevelUnlocked(row.RecommendLevel))
        .OrderBy(row => row.RecommendLevel)
        .ThenByDescending(row => row.RecommendPriority)
        .FirstOrDefault()?.Id ?? -1;

    /// <summary>
    /// What to improve after a lost level: what can get better at once, devices first, or else what helps most there. Null when
    /// there is neither.
    /// </summary>
    public (UpgradeShopItemModel Item, bool IsReady)? FindAdvice(int levelId)
    {
        var ready = ShopItemList
            .Where(item => item is { ItemState: not UpgradeShopItemState.Locked, HasEnoughExp: true } && Helps(item.StaticData.UpgradeConfigType, levelId))
            .OrderByDescending(static item => item.StaticData.UpgradeConfigType == UpgradeConfigType.Cooker)
            .FirstOrDefault();
        if (ready is not null)
            return (ready, true);
        var advised = Helps(UpgradeConfigType.Food, levelId) ? FindRecommendUpgradeConfigId(UpgradeConfigType.Food, levelId) : -1;
        if (advised < 0)
            advised = FindRecommendUpgradeConfigId(UpgradeConfigType.Cooker, levelId);
        return ShopItemList.FirstOrDefault(item => item.ID == advised) is { } item ? (item, false) : null;
    }

    /// <summary>Better food only costs more, and a level is won by the price where the goal is coins.</summary>
    private bool Helps(UpgradeConfigType type, int levelId) =>
        type == UpgradeConfigType.Cooker
        || Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(MapId)?.GetCopyConfig(levelId) is { IsForCoins: true };

    internal static StorageCookUpgradeData? FindKitchen(int mapId) =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUpgradeData.GetValueOrDefault($"{mapId}");

    private static IReadOnlyList<UpgradeConfig> RowsOf(int mapId) =>
        Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(mapId)?.UpgradeConfigs ?? [];
}
