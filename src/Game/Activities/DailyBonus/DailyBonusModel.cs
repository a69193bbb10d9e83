using System.Globalization;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.DailyBonus;

/// <summary>
/// A gift for each day on which the game is played, better from day to day for a week. Whoever misses a day begins anew.
/// Days change at the player's midnight.
/// </summary>
public sealed class DailyBonusModel
{
    public const int DailyDays = 7;

    private const string Badge = "menu.dailybonus";
    private const string BrokenRowKey = "DailyBonusBrokenRow";
    private const string DaysKey = "DailyBonusDays";
    private const string Local = "local";

    public enum BonusState
    {
        NotCanClaim = 0,
        CanClaim = 1,
        NextDayCanClaim = 2,
    }

    public enum BonusType
    {
        Diamond = 1,
        Boost = 2,
    }

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Counts today as a day on which the game was played.</summary>
    /// <returns>For how many days in a row it has been, this one included.</returns>
    public int CheckConsecutiveLoginDays()
    {
        ConvertDays();
        var today = TimeUtils.Today;

        // A clock that was far ahead must not close the windows for months. One that is behind may soon be right again.
        if (Save.LastClaimDailyBonusDay > today + DailyDays)
            Save.LastClaimDailyBonusDay = today;

        if (today < Save.LastLoginDay)
            TakeUpBrokenRow(today);

        // Whoever sets the clock back and forth again finds a day whose gift they have, and which has been counted.
        var wasCounted = today <= Save.LastClaimDailyBonusDay;

        // It stays so while a clock is behind, or is right again after it was ahead.
        if (wasCounted && today < Save.LastLoginDay && Save.LastLoginDay <= today + DailyDays)
            return Save.ConsecutiveLoginDays;

        var count = (today - Save.LastLoginDay) switch
        {
            <= 0 => Save.ConsecutiveLoginDays,
            1 => Save.ConsecutiveLoginDays + (wasCounted ? 0 : 1),
            _ => 1,
        };

        if (Save.LastLoginDay == today)
            return count;
        var isNew = today > Save.LastLoginDay && !wasCounted;
        if (today - Save.LastLoginDay > 1)
            CookingDataUtils.SetStorageExtensionData(BrokenRowKey, $"{Save.LastLoginDay} {Save.ConsecutiveLoginDays}");
        Save.LastLoginDay = today;
        Save.ConsecutiveLoginDays = count;
        if (count % DailyDays == 1)
            Save.TakenDailyGifts = 0;
        if (isNew)
            Manager<AchievementModel>.Instance.OnNewDay();
        return count;
    }

    /// <summary>Whether the player took the gift of a day of this week.</summary>
    public static bool IsTaken(int day) => (Save.TakenDailyGifts & (1 << (day - 1))) != 0;

    /// <param name="day">1 to 7.</param>
    public BonusState GetDailyBonusState(int day)
    {
        var reached = CheckConsecutiveLoginDays() % DailyDays;
        var isTaken = Save.LastClaimDailyBonusDay >= TimeUtils.Today;
        if (day == 1 && reached == 0 && isTaken)
            return BonusState.NextDayCanClaim;
        if (reached == 0)
            reached = DailyDays;
        if (day == reached && !isTaken)
            return BonusState.CanClaim;
        return day == reached + 1 && isTaken ? BonusState.NextDayCanClaim : BonusState.NotCanClaim;
    }

    /// <summary>Whether a gift is waiting, which its red dot tells too.</summary>
    public bool CheckIsHaveCanClaim()
    {
        var canClaim = false;
        for (var day = 1; day <= DailyDays && !canClaim; day++)
            canClaim = GetDailyBonusState(day) == BonusState.CanClaim;
        Manager<RedPointCenter>.Instance.Set(Badge, canClaim ? 1 : 0);
        return canClaim;
    }

    public bool ShouldShowDailyBonusIcon() => true;

    /// <summary>Whether the gift of the day shows by itself.</summary>
    public bool IsUnlocked() => CommonUtils.IsLevelUnlocked(Manager<GameConfigManager>.Instance.GlobalConfig.DailyBonusUnlockLevel);

    /// <summary>Opens the window by itself, for players who have come far enough.</summary>
    /// <param name="onCloseOver">Runs when the player has closed it.</param>
    public bool CheckDailyBonus(Action? onCloseOver)
    {
        var canClaim = CheckIsHaveCanClaim();
        return canClaim && IsUnlocked() && Open(isAutomatic: true, onCloseOver);
    }

    public static bool Open(bool isAutomatic, Action? onCloseOver = null)
    {
        if (!DailyBounsUIController.Open(onCloseOver))
            return false;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DAIY_BONUS_POP, automatic: isAutomatic);
        return true;
    }

    /// <summary>Hands over the gift of a day; false when it is not the turn of that day.</summary>
    /// <param name="day">1 to 7.</param>
    /// <param name="disEvent">Whether those who show the gift and the wallets hear of it now.</param>
    /// <param name="ratio">2 doubles it, for those who have watched a video.</param>
    public bool ClaimBonus(int day, bool disEvent, int ratio)
    {
        if (day is < 1 or > DailyDays || GetDailyBonusState(day) != BonusState.CanClaim)
            return false;
        var row = Manager<GameConfigManager>.Instance.DailyBonusConfigs[day - 1];
        Grant(row, ratio * row.Reward, Explain(ratio), disEvent);
        DebugUtil.Log("Claim daily bonus " + (BonusType)row.Type);
        Save.LastClaimDailyBonusDay = TimeUtils.Today;
        Save.TakenDailyGifts |= 1 << (day - 1);
        CheckIsHaveCanClaim();
        if (disEvent)
            Manager<EventDispatcher>.Instance.DispatchEvent(new ClaimDailyBonusEvent(day));
        return true;
    }

    /// <summary>For developers: the week begins anew, with a gift for today.</summary>
    public void Debug_clear() => (Save.LastLoginDay, Save.LastClaimDailyBonusDay) = (0, 0);

    /// <summary>Earlier versions counted days from midnight to midnight in UTC.</summary>
    private static void ConvertDays()
    {
        if (CookingDataUtils.GetStorageExtensionData(DaysKey) == Local)
            return;
        CookingDataUtils.SetStorageExtensionData(DaysKey, Local);
        (Save.LastLoginDay, Save.LastClaimDailyBonusDay) = (ToLocalDay(Save.LastLoginDay), ToLocalDay(Save.LastClaimDailyBonusDay));
        if (CookingDataUtils.GetStorageExtensionData(BrokenRowKey).Split(' ') is [var lastDay, var days] && int.TryParse(lastDay, CultureInfo.InvariantCulture, out var last))
            CookingDataUtils.SetStorageExtensionData(BrokenRowKey, $"{ToLocalDay(last)} {days}");
    }

    /// <summary>What was today stays so. Any other day lies on two of the player's: the later one counts, so that no row of days breaks.</summary>
    private static int ToLocalDay(int day)
    {
        const long length = 24 * 3600 * 1000;
        var today = (int)(Clock.DeviceNow / length);
        return day == 0 ? 0
            : day >= today ? TimeUtils.Today + day - today
            : Math.Min(TimeUtils.Today - 1, TimeUtils.DayOf(((day + 1) * length) - 1));
    }

    /// <summary>A clock that was far ahead has broken the row of days, and is right again.</summary>
    private static void TakeUpBrokenRow(int today)
    {
        if (CookingDataUtils.GetStorageExtensionData(BrokenRowKey).Split(' ') is not [var lastDay, var days]
            || !int.TryParse(lastDay, CultureInfo.InvariantCulture, out var last)
            || today - last is not (0 or 1))
            return;
        Save.LastLoginDay = last;
        Save.ConsecutiveLoginDays = int.Parse(days, CultureInfo.InvariantCulture);
        CookingDataUtils.SetStorageExtensionData(BrokenRowKey, "");
    }

    private static ItemChangeReasonArgs Explain(int ratio) => ratio > 1
        ? new ItemChangeReasonArgs(
            ItemChangeReason.Ads,
            Manager<AdLogicModel>.Instance.GetAdRewardConfig(RewardedVideoPositionEnum.E_DailyBonus)?.PlaceId.ToString(CultureInfo.InvariantCulture) ?? "")
        : new ItemChangeReasonArgs(ItemChangeReason.DailyBonus);

    private static void Grant(DailyBonusConfig row, int count, ItemChangeReasonArgs reason, bool disEvent)
    {
        switch ((BonusType)row.Type)
        {
            case BonusType.Boost:
                Manager<StoreUIModel>.Instance.AddBoost(row.Arg1, count, reason);
                break;
            case BonusType.Diamond:
                Manager<DiamondModel>.Instance.AddDiamond(count, reason, disEvent);
                break;
        }
    }
}
