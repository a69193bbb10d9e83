using System.Globalization;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.World;

namespace Quillo.Game.Level.Rules;

/// <summary>Small questions that all parts of a level ask: what is open, what the player has, what a thing looks like.</summary>
public static class GameHelper
{
    private static readonly string[] LevelNames =
        [.. Enumerable.Range(0, GameCommonConst.C_MaxUpgradeLevel + 1).Select(level => $"Level{level}")];

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    public static void AddLevelEnterTime(int levelId)
    {
        var maps = Save.UpgradeData.MapUpgradeData;
        var map = $"{levelId / 1000}";
        if (!maps.TryGetValue(map, out var upgrades))
            maps[map] = upgrades = new StorageCookUpgradeData();
        upgrades.LevelEnterTime[$"{levelId}"] = upgrades.LevelEnterTime.GetValueOrDefault($"{levelId}") + 1;
    }

    public static int GetLevelEnterTime(int levelId) =>
        Save.UpgradeData.MapUpgradeData.GetValueOrDefault($"{levelId / 1000}")?.LevelEnterTime.GetValueOrDefault($"{levelId}") ?? 0;

    public static void SaveGameGuide(int guideGroupId, bool value) => Save.GameGuideData[$"{guideGroupId}"] = value;

    /// <summary>Whether a guide was seen. Asking makes its entry in the save.</summary>
    public static bool GetGameGuideState(int guideGroupId)
    {
        if (!Save.GameGuideData.TryGetValue($"{guideGroupId}", out var isSeen))
            Save.GameGuideData[$"{guideGroupId}"] = false;
        return isSeen;
    }

    /// <summary>Whether the player has closed a guide before doing what it teaches.</summary>
    public static bool IsGuidePutOff(int guideGroupId) => Save.GameGuideData.GetValueOrDefault(KeyOfPutOff(guideGroupId));

    /// <summary>It comes back in a later level of its restaurant.</summary>
    public static void PutOffGuide(int guideGroupId) => Save.GameGuideData[KeyOfPutOff(guideGroupId)] = true;

    /// <summary>How many of a boost the player has.</summary>
    public static int GetBoostCount(BoostTypeEnum boostType) =>
        Save.BoostsData.GetValueOrDefault(((int)boostType).ToString(CultureInfo.InvariantCulture));

    /// <summary>Asks the running level to take a boost from the player's stock and use it; false when there is none.</summary>
    public static bool UseBoost(BoostTypeEnum boostType)
    {
        if (GetBoostCount(boostType) < 1)
            return false;
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_UseBoost, boostType);
        return true;
    }

    /// <summary>Gems for one boost, bought while the level runs.</summary>
    public static int GetBoostPriceInGame(LevelCollection context, BoostTypeEnum boostType)
    {
        var boost = context.BoostConfigs.First(boost => boost.Id == (int)boostType);
        return (boost.CostDiamond + boost.BuyCount - 1) / boost.BuyCount;
    }

    public static bool CheckIsBoostUnlock(LevelCollection? context, BoostTypeEnum boostType)
    {
        if (context?.BoostConfigs.FirstOrDefault(boost => boost.Id == (int)boostType) is not { } boost)
            return false;
        var isMainLevel = !Manager<FSModel>.Instance.IsInFSHome && context.IsMainKind;
        var reached = isMainLevel ? context.CurrentUnlockLevelId : Manager<ClientMgr>.Instance.MainMaxLevel;
        return reached >= boost.UnlockLevel || boost.IsBought;
    }

    /// <summary>Whether the player may pay to go on with a level that ended without success.</summary>
    public static bool CheckIfCanUseBoostWhenFailed(LevelCollection context)
    {
        if (context.LevelResult.TriggeredFailedType != GameFailedTypeEnum.E_None)
            return context.CopyConfig.LevelFailType > 0 && CheckIsBoostUnlock(context, BoostTypeEnum.E_Resurgence);
        return CheckIsBoostUnlock(context, context.CopyConfig.TimeOut > 0 ? BoostTypeEnum.E_AddTime : BoostTypeEnum.E_AddCustomer);
    }

    /// <summary>What a guest gives on top of the price for being served quickly.</summary>
    /// <param name="patience">The part of it that the guest has left, up to 1.</param>
    public static int GetTip(int price, float patience) =>
        Math.Max(0, (int)MathF.Ceiling(GameCommonConst.C_TipRatio * price * patience));

    /// <summary>The coins for reaching a combo.</summary>
    public static int GetComboReward(LevelCollection context, int comboCount) =>
        (context.GetComboConfig(comboCount)?.Score ?? 0) * context.WorldMapConfig.ComboMultiplier;

    /// <summary>Whether an area of the desk is open at an upgrade level, in a level of the restaurant.</summary>
    public static bool CheckRegionUnlockByAreaId(LevelCollection context, int areaId, int level, int levelId)
    {
        if (context.MapConfigSet.GetUnlockRegionConfigByAreaId(areaId) is not { } region)
            return true;
        if (level < region.Level || context.MaxLevelId < region.LevelId)
            return false;
        return region.LevelRange is not [var first, var last, ..] || (levelId >= first && levelId <= last);
    }

    /// <summary>The upgrade level of an area of the desk, or -1 while it is closed or has nothing to work with.</summary>
    public static int GetAreaLevel(LevelCollection context, int areaId) => GetAreaLevel(context, areaId, context.LevelId);

    /// <summary>The same for another level of the restaurant.</summary>
    public static int GetAreaLevel(LevelCollection context, int areaId, int levelId)
    {
        foreach (var cooker in context.MapConfigSet.CookRegionConfigs)
        {
            if (cooker.AreaId == areaId && !cooker.IngredientsList.Any(food => FoodHelper.CheckFoodUnlock(context, food, levelId)))
                return -1;
        }

        foreach (var source in context.MapConfigSet.FoodRegionConfigs)
        {
            if (source.AreaId == areaId && !FoodHelper.CheckFoodUnlock(context, source.SupplyMaterial, levelId))
                return -1;
        }

        var level = context.AreaLevels.GetValueOrDefault(areaId);
        return CheckRegionUnlockByAreaId(context, areaId, level, levelId) ? level : -1;
    }

    public static bool CheckAreaUnlockForDecoration(LevelCollection context, int areaId, int levelId) =>
        GetAreaLevel(context, areaId, levelId) >= 0;

    public static string GetGameBgmPathByMapId(int mapId) => $"bgm_map{mapId}/bgm_map{mapId}";

    /// <summary>Shows the look of an upgrade level, a child such as "Level1", and hides the others.</summary>
    public static void RefreshByUpgradeLevel(SceneObject node, int level, bool show) =>
        GetCurrentLevelNodeByUpgradeLevel(node, level, show);

    /// <summary>The same, and gives the look: the highest there is when that of the level is missing.</summary>
    public static SceneObject? GetCurrentLevelNodeByUpgradeLevel(SceneObject node, int level, bool show)
    {
        var last = default(SceneObject);
        var current = default(SceneObject);
        for (var i = 0; i < LevelNames.Length; i++)
        {
            if (node.Find(LevelNames[i]) is not { } look)
                continue;
            look.SetActive(show && i == level);
            last = look;
            if (i == level)
                current = look;
        }

        return current ?? last;
    }

    private static string KeyOfPutOff(int guideGroupId) => $"later {guideGroupId}";
}
