using System.Globalization;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Remote;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.HourlyBonus;

/// <summary>The cupcake machine: bakes some cupcakes every few hours, and more when it gets better.</summary>
public sealed class HourlyBonusModel
{
    public const BoostTypeEnum Boost = BoostTypeEnum.E_SmallFood;

    /// <summary>Their name in the save. The button at home asks every second.</summary>
    private const string BoostKey = "6";

    private const long Hour = 3_600_000;
    private const long Day = 24 * Hour;

    private static readonly HourlyBonusConfig NoLevel = new();

    private long _longestWait;

    public IReadOnlyList<HourlyBonusConfig> Config { get; private set; } = [];

    public StorageCook StorageCook { get; private set; } = Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    public HourlyBonusConfig CurrentConfig => GetOneTaskCfg(GetHourlyBonusLevel());

    /// <summary>The most cupcakes that the player may hold and still get new ones.</summary>
    public int SmallMagicFoodMaxCount => CurrentConfig.SmallMagicFoodMaxCount;

    /// <summary>The cupcakes that the player holds.</summary>
    public int Stock => StorageCook.BoostsData.GetValueOrDefault(BoostKey);

    public bool IsFull => Stock >= SmallMagicFoodMaxCount;

    public bool CanCollect => !IsFull && GetRefreshTime() <= 0;

    public void Init()
    {
        Config = Manager<GameConfigManager>.Instance.HourlyBonusConfigs;
        _longestWait = Config.Select(static row => row.RefreshInterval).DefaultIfEmpty().Max() * Hour;
        StorageCook = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
    }

    public int GetHourlyBonusLevel() => Math.Min(StorageCook.HourlyBonusLevel + 1, GetMaxLevel());

    public int GetMaxLevel() => Config.Count;

    /// <summary>The row of a level, or an empty one. Ids run from 1 without gaps.</summary>
    public HourlyBonusConfig GetOneTaskCfg(int id) => id >= 1 && id <= Config.Count ? Config[id - 1] : NoLevel;

    public HourlyBonusConfig GetNextLevelConfig() => GetOneTaskCfg(GetHourlyBonusLevel() + 1);

    public int GetRewardNum() => CurrentConfig.ProduceCount;

    public long GetHourlyBonusTime() => StorageCook.HourlyBonusTime;

    /// <summary>Milliseconds until cupcakes are ready; 0 or less when they are.</summary>
    public long GetRefreshTime()
    {
        // A clock that was far ahead must not keep the machine busy for months. One that is a day behind may soon be right again.
        var now = Clock.DeviceNow;
        if (StorageCook.HourlyBonusTime - now > _longestWait + Day)
            StorageCook.HourlyBonusTime = now + _longestWait;
        return StorageCook.HourlyBonusTime - now;
    }

    /// <summary>Hands over what is ready, and begins to bake anew.</summary>
    /// <param name="useDiamond">The player pays for not having to wait.</param>
    public void GetReward(bool useDiamond)
    {
        if (GetRefreshTime() >= 1 && !useDiamond)
            return;
        Manager<StoreUIModel>.Instance.AddBoost((int)Boost, GetRewardNum(), new ItemChangeReasonArgs(ItemChangeReason.HourlyBonus));
        StorageCook.HourlyBonusTime = Clock.DeviceNow + (CurrentConfig.RefreshInterval * Hour);
    }

    /// <summary>Gems for not waiting any longer. A wait that the table does not know has a price that nobody can pay.</summary>
    public int GetItNowDiamondNumber(long milliseconds)
    {
        if (milliseconds < 1000)
            return 0;
        var seconds = (int)(milliseconds / 1000);
        return Manager<GameConfigManager>.Instance.HourlyBonusPriceConfigs.FirstOrDefault(row => IsInterval(row, seconds)) is { } band
            ? (int)MathF.Ceiling(Number(band.Price) + (Number(band.PriceArgu) * (seconds - StartOf(band)) / 60))
            : int.MaxValue;
    }

    /// <summary>Buys the next level of the machine; false for too few gems, or when there is none.</summary>
    public bool UpLevel()
    {
        var reason = new ItemChangeReasonArgs(ItemChangeReason.UpgradeCandy, $"{GetHourlyBonusLevel()}");
        if (!Manager<DiamondModel>.Instance.CostDiamond(GetNextLevelConfig().CostDiamond, reason))
            return false;
        StorageCook.HourlyBonusLevel++;
        return true;
    }

    public bool ShouldShowHourlyBonusIcon() =>
        Manager<DebugModel>.Instance.OpenAllModule
        || CommonUtils.IsLevelUnlocked(Manager<StoreUIModel>.Instance.GetBoostConfig((int)Boost).UnlockLevel);

    private static bool IsInterval(HourlyBonusPriceConfig band, int seconds) => seconds > StartOf(band) && seconds <= Number(band.TimeMax) * 60;

    private static int StartOf(HourlyBonusPriceConfig band) => (int)Number(band.TimeMin) * 60;

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
