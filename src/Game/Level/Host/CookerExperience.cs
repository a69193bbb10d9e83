using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Host;

/// <summary>A won level brings all that stands open in its kitchen nearer to the next upgrade.</summary>
internal static class CookerExperience
{
    private const int OfReopenedLevel = 2;

    /// <summary>What winning a level brings now.</summary>
    public static int Of(LevelCollection level) =>
        CommonUtils.IsReunlockLevel(level.LevelId) ? OfReopenedLevel : level.CopyConfig.CookerExp;

    public static void Add(LevelCollection level)
    {
        var experience = Of(level);
        var kitchens = Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUpgradeData;
        if (!kitchens.TryGetValue($"{level.MapId}", out var kitchen))
            kitchens[$"{level.MapId}"] = kitchen = new StorageCookUpgradeData();

        foreach (var step in FindPresentSteps(level, kitchen))
        {
            var id = $"{step.Id}";
            kitchen.CookerExps[id] = kitchen.CookerExps.GetValueOrDefault(id) + experience;
            if (experience > 0 && !kitchen.UpgradeLevels.ContainsKey(id))
                kitchen.UpgradeLevels[id] = step.Level;
        }
    }

    /// <summary>
    /// The present level of each item that can still rise and was open when the player came to the level; of each that is open
    /// now, when the level has opened once more.
    /// </summary>
    private static List<UpgradeConfig> FindPresentSteps(LevelCollection level, StorageCookUpgradeData kitchen) =>
    [
        .. level.MapConfigSet.UpgradeConfigs
            .Where(step => step.Level < GameCommonConst.C_MaxUpgradeLevel && IsOpen(level, CommonUtils.GetUnlockLevelId(step, level.MapId)))
            .Where(step => !kitchen.UpgradeLevels.TryGetValue($"{step.Id}", out var reached) || step.Level == reached)
            .DistinctBy(step => step.Id),
    ];

    private static bool IsOpen(LevelCollection level, int unlockLevelId) =>
        level.LevelId >= unlockLevelId || (CommonUtils.IsReunlockLevel(level.LevelId) && CommonUtils.IsPassedLevel(unlockLevelId));
}
