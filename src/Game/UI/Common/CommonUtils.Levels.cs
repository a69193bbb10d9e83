using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.UI.Common;

/// <summary>
/// What the save knows about levels. A level id is made of its restaurant, its cell and its place in there: 3041 is the
/// first level of cell 4 in restaurant 3.
/// </summary>
public static partial class CommonUtils
{
    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static IPlayerProgress Progress => IPlayerProgress.Current;

    extension(CopyConfig level)
    {
        public bool IsPassed => IsPassedLevel(level.LevelId);
    }

    extension(BoostConfig boost)
    {
        /// <summary>A boost that was paid for is open whatever the player's level.</summary>
        public bool IsUnlock => IsLevelUnlocked(boost.UnlockLevel) || boost.IsBought;
    }

    public static int GetMapIdByLevelId(int levelId) => levelId / 1000;

    /// <summary>1 to 3: the place of a level in its cell.</summary>
    public static int GetSubLevelFromLevelId(int levelId) => levelId % 10;

    public static CopyConfig? GetLevelCfgByLevelId(int levelId) =>
        Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(GetMapIdByLevelId(levelId))?.GetCopyConfig(levelId);

    /// <summary>What players call a level, as in "4-2".</summary>
    public static string GetDisplayIDByLevelId(int levelId) =>
        GetLevelCfgByLevelId(Math.Max(levelId, LevelIds.First))?.DisplayID ?? "";

    public static bool IsPassedLevel(int levelId) => FindResult(levelId) is { Success: true };

    /// <summary>The level was won or lost before.</summary>
    public static bool HasLevelResult(int levelId) => FindResult(levelId) is not null;

    /// <summary>How often a level was lost since it was last won.</summary>
    public static int LevelFailedTimes(int levelId) => FindResult(levelId)?.FailedCount ?? 0;

    public static void LevelPassed(int levelId)
    {
        var result = GetResult(levelId);
        result.Success = true;
        result.FailedCount = 0;
        Manager<StorageManager>.Instance.CountAllAsPlay();
    }

    public static void LevelFailed(int levelId)
    {
        var known = FindUpgradeData(GetMapIdByLevelId(levelId)) is null ? 3 : FindResult(levelId) is null ? 2 : 1;
        var times = ++GetResult(levelId).FailedCount;
        DebugUtil.LogWarning("level failed{0}, times:{1}", known, times);
    }

    /// <summary>A level opens with the one before it.</summary>
    public static bool IsLevelUnlocked(int levelId) => IsPassedLevel(levelId) || IsPassedLevel(GetLastLevel(levelId));

    /// <summary>
    /// The level whose pass opens another one: the first of the cell before. The very first level, and a level outside
    /// all rounds, have none but themselves.
    /// </summary>
    public static int GetLastLevel(int levelId)
    {
        if (GetRoundIdAndConfigByLevelId(levelId) is not (var roundId, { } round))
            return levelId;
        if (GetStartAndEndValue(round.LevelRegion).Start != levelId)
            return FirstOfCell(levelId) - 10;
        var before = roundId == 0 ? null : Manager<GameConfigManager>.Instance.GetRoundConfigById(roundId - 1);
        return before is null ? levelId : FirstOfCell(GetStartAndEndValue(before.LevelRegion).End);
    }

    /// <summary>
    /// The first level of the next cell, or -1 behind the last one. The Food Street and the main restaurants are
    /// separate roads.
    /// </summary>
    public static int GetNextOneStarLevel(int levelId) => GetNextOneStarLevel(levelId, Progress.IsInFoodStreet);

    public static int GetNextOneStarLevel(int levelId, bool isFoodStreet)
    {
        var worlds = Manager<WorldConfigManager>.Instance;
        return Manager<MapConfigManager>.Instance.MapConfigDict
            .Where(map => worlds.GetWorldMapConfig(map.Key)?.IsFs == isFoodStreet)
            .SelectMany(map => map.Value.CopyConfigs)
            .Select(level => level.LevelId)
            .Where(id => id > levelId && GetSubLevelFromLevelId(id) == 1)
            .DefaultIfEmpty(-1)
            .Min();
    }

    /// <summary>What comes after the highest level that was won in the main restaurants; behind the last one, that level itself.</summary>
    public static int GetNextLevelOnMainRoad(int maxLevel)
    {
        var next = GetNextOneStarLevel(maxLevel, isFoodStreet: false);
        return next == -1 ? Math.Max(LevelIds.First, maxLevel) : next;
    }

    /// <summary>The cell that the player works on.</summary>
    public static int GetCurrentLevelId()
    {
        var highest = Progress.CurrentMaxLevel;
        var next = GetNextOneStarLevel(highest);
        return next == -1 ? highest : next;
    }

    public static bool IsReunlockLevel(int levelId) => Save.ReunlockLevelIds.Contains($"{levelId}");

    /// <summary>Of the levels that pay once more, the one that has waited longest comes first.</summary>
    public static int GetReunlockTurn(int levelId) => Save.ReunlockLevelIds.IndexOf($"{levelId}");

    /// <summary>The first level of a world that must be unlocked again, or -1.</summary>
    public static int GetFirstReunlockLevel(int worldId)
    {
        var maps = Manager<WorldConfigManager>.Instance.GetWorldConfig(worldId)?.MapConfigMap;
        return Save.ReunlockLevelIds
            .Select(StringToInt)
            .Where(levelId => maps?.ContainsKey(GetMapIdByLevelId(levelId)) == true)
            .FirstOrDefault(-1);
    }

    private static int FirstOfCell(int levelId) => levelId / 10 * 10 + 1;

    private static StorageCookLevelResult? FindResult(int levelId) =>
        FindUpgradeData(GetMapIdByLevelId(levelId))?.LevelResults.GetValueOrDefault($"{levelId}");

    private static StorageCookUpgradeData? FindUpgradeData(int mapId) =>
        Save.UpgradeData.MapUpgradeData.GetValueOrDefault($"{mapId}");

    private static StorageCookLevelResult GetResult(int levelId)
    {
        var mapId = GetMapIdByLevelId(levelId);
        if (FindUpgradeData(mapId) is not { } map)
            Save.UpgradeData.MapUpgradeData[$"{mapId}"] = map = new StorageCookUpgradeData();
        if (map.LevelResults.GetValueOrDefault($"{levelId}") is not { } result)
            map.LevelResults[$"{levelId}"] = result = new StorageCookLevelResult();
        return result;
    }
}
