using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Events;
using Quillo.Game.Home.Stories;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.Upgrades;

/// <summary>
/// A food or a device that can get better twice. Won levels bring it experience, which pays for the next step; gems pay
/// for what is missing.
/// </summary>
public sealed class UpgradeShopItemModel
{
    /// <param name="configs">Its three rows, from the first level on.</param>
    /// <param name="mapId">The restaurant.</param>
    public UpgradeShopItemModel(IReadOnlyList<UpgradeConfig> configs, int mapId)
    {
        Configs = configs;
        Mapid = mapId;
        StaticData = configs[0];
        Refresh();
    }

    public IReadOnlyList<UpgradeConfig> Configs { get; }

    /// <summary>The row of the present level.</summary>
    public UpgradeConfig StaticData { get; private set; }

    public int ID => Configs[0].Id;

    public int Mapid { get; }

    /// <summary>0 to 2.</summary>
    public int Level { get; private set; }

    public int CookerExp { get; private set; }

    public UpgradeShopItemState ItemState { get; private set; }

    /// <summary>The level for which the player wants it to be good.</summary>
    public int LevelToPlay { get; set; } = int.MaxValue;

    public int UnlockLevelId { get; private set; }

    /// <summary>The coins that pay for the next step without any experience.</summary>
    public int CastCoin => GetNextConfig().Cash;

    public bool IsMaxLevel => Level >= UpgradeConfig.MaxLevel;

    /// <summary>The experience pays for the next step.</summary>
    public bool HasEnoughExp => !IsMaxLevel && StaticData.CookerExp > 0 && CookerExp >= StaticData.CookerExp;

    public bool CanUseExp2LevelUp => ItemState == UpgradeShopItemState.Unlock && HasEnoughExp;

    private string Key => ID.ToString(CultureInfo.InvariantCulture);

    /// <summary>Looks into the save again.</summary>
    public void Refresh()
    {
        var kitchen = UpgradeShopModel.FindKitchen(Mapid);
        Level = Math.Clamp(kitchen?.UpgradeLevels.GetValueOrDefault(Key) ?? 0, 0, UpgradeConfig.MaxLevel);
        CookerExp = kitchen?.CookerExps.GetValueOrDefault(Key) ?? 0;
        StaticData = Configs[Level];
        UnlockLevelId = CommonUtils.GetUnlockLevelId(StaticData, Mapid);
        ItemState = !CommonUtils.IsPassedLevel(UnlockLevelId) ? UpgradeShopItemState.Locked
            : IsIntroduced() ? UpgradeShopItemState.Unlock
            : UpgradeShopItemState.WillUnlock;
    }

    public bool IsIntroduced() => UpgradeShopModel.FindKitchen(Mapid)?.NewUpgradeIntroduce.GetValueOrDefault(Key) == true;

    /// <summary>The player has been shown that it is open.</summary>
    public void SaveIntroduced()
    {
        GetKitchen().NewUpgradeIntroduce[Key] = true;
        Refresh();
    }

    public void SaveLevel(int level)
    {
        GetKitchen().UpgradeLevels[Key] = level;
        Refresh();
    }

    /// <summary>The row of the next level, or at the top that of the present one.</summary>
    public UpgradeConfig GetNextConfig() => Configs[Math.Min(Level + 1, UpgradeConfig.MaxLevel)];

    /// <summary>Takes the next step for experience; what is left over stays.</summary>
    public void UpgradeWithCookerExp()
    {
        if (!HasEnoughExp)
        {
            DebugUtil.LogError("An upgrade needs more experience: {0} of {1}.", CookerExp, StaticData.CookerExp);
            return;
        }

        GetKitchen().CookerExps[Key] = CookerExp - StaticData.CookerExp;
        Rise();
    }

    /// <summary>Takes the next step for coins, or for coins and gems, and leaves the experience alone; false when there are too few.</summary>
    public bool Upgrade(int coins, int gems = 0)
    {
        if (IsMaxLevel || Manager<CoinModel>.Instance.CoinNumber < coins || Manager<DiamondModel>.Instance.DiamondNumber < gems)
            return false;
        var reason = new ItemChangeReasonArgs(ItemChangeReason.Upgrade, $"{Mapid}", Key);
        if (coins > 0)
            Manager<CoinModel>.Instance.CostCoin(coins, reason);
        if (gems > 0)
            Manager<DiamondModel>.Instance.CostDiamond(gems, reason);
        Rise(coins);
        return true;
    }

    /// <summary>Gems for the experience that is missing; no price that anybody can pay when none is.</summary>
    public int GetUpgradeDiamondCount()
    {
        var missing = StaticData.CookerExp - CookerExp;
        return missing <= 0 ? int.MaxValue : missing * Manager<GameConfigManager>.Instance.GlobalConfig.ExpChangeGemArgu;
    }

    /// <summary>Takes the next step for all experience and some gems; false when there are too few.</summary>
    public bool UpgradeWithDiamond()
    {
        if (IsMaxLevel)
            return true;
        var price = GetUpgradeDiamondCount();
        if (Manager<DiamondModel>.Instance.DiamondNumber < price)
            return false;
        Manager<DiamondModel>.Instance.CostDiamond(price, new ItemChangeReasonArgs(ItemChangeReason.Upgrade, $"{Mapid}", Key));
        GetKitchen().CookerExps[Key] = 0;
        Rise();
        return true;
    }

    /// <summary>The street has heard of the last step, and may have something to say.</summary>
    public void TellStory()
    {
        var (occasion, things) = StaticData.IsFood
            ? (TamselStoryType.UpgradeFood, StaticData.FoodIds)
            : (TamselStoryType.UpgradeCook, StaticData.AreaIds);
        GlobalSystem<StorySubSystem>.Instance.StartTamselStory(occasion, $"{things.FirstOrDefault()}", onDialogExit: null);
    }

    private StorageCookUpgradeData GetKitchen()
    {
        var kitchens = Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUpgradeData;
        if (!kitchens.TryGetValue($"{Mapid}", out var kitchen))
            kitchens[$"{Mapid}"] = kitchen = new StorageCookUpgradeData();
        return kitchen;
    }

    private void Rise(int coins = 0)
    {
        SaveLevel(Math.Min(Level + 1, UpgradeConfig.MaxLevel));
        Manager<StorageManager>.Instance.CountAllAsPlay();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_UPGRADE_KITCHEN, Key, $"{Mapid}", $"{Level}");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.upgrade_confirm);
        Manager<EventDispatcher>.Instance.DispatchEvent(new RefreshUpgradeShopEvent(ID));
        Manager<EventDispatcher>.Instance.DispatchEvent(StaticData.IsFood ? new UpGradeFoodEvent(coins) : new UpGradeCookerEvent(coins));
    }
}
