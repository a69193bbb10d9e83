/*
 * Collects the figures of one level run in a shared LevelInfo and sends them as a single report.
 * EnterLevel starts a fresh record, LevelResult and BoostEffects write to it while the level runs,
 * and SendLevel fills in the rest from the result. ParseWinStreakBI separately keeps the event
 * boost that SendLevel adds. Entering therefore has to come before the run's LevelResult is built,
 * and sending comes last.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Rules;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Level.Host;

/// <summary>Gathers what is reported about the running level.</summary>
public sealed class GameBIManager
{
    /// <summary>The boosts of win streaks and mystery boxes that are reported; later ones count more.</summary>
    private static readonly BoostTypeEnum[] ReportedBoosts =
        [BoostTypeEnum.E_SupperCook, BoostTypeEnum.E_DoubleProfit, BoostTypeEnum.E_InstantCook, BoostTypeEnum.E_AddComboTime];

    /// <summary>
    /// Zero stands for no boost. EnterLevel doesn't clear it, so ParseWinStreakBI has to run for a
    /// level before SendLevel, or the report carries the boost of an earlier one.
    /// </summary>
    private BoostTypeEnum _winStreakBoost;

    /// <summary>
    /// EnterLevel replaces the object, so fetch it anew for each write: a reference kept from
    /// before would still point to the previous run.
    /// </summary>
    public LevelInfo LevelInfo { get; private set; } = new();

    /// <summary>The player has pressed "play".</summary>
    public void EnterLevel(int levelId, bool isRetry)
    {
        LevelInfo = new LevelInfo { EnterMode = isRetry ? "retry" : "entry" };
        var chances = Manager<GameStaticMemberManager>.Instance;
        chances.SecondChanceBoostTime = 0;
        chances.IsRetryUINow = false;
        GameHelper.AddLevelEnterTime(levelId);
    }

    /// <summary>Keeps in mind which boost an event gives in a level. Events that bring their own guests take none along.</summary>
    public void ParseWinStreakBI(LevelCollection level) => _winStreakBoost = level.IsUseActivityTimeline
        ? 0
        : ChooseReported(
            ActivityUtils.GetActivedBuffs(EActivityType.OPS_EVENT_TYPE_WIN_STREAK), ActivityUtils.GetActivedBuffs(EActivityType.OPS_EVENT_TYPE_MYSTERY_BOX));

    /// <summary>The boost that is reported; one from a mystery box goes before those of a win streak.</summary>
    public static BoostTypeEnum ChooseReported(IReadOnlyList<BoostTypeEnum> winStreak, IReadOnlyList<BoostTypeEnum> mysteryBox)
    {
        // The order of ReportedBoosts decides, not that of the player's boosts: E_DoubleProfit
        // with E_InstantCook gives E_InstantCook. No match yields 0, and only then is the win
        // streak searched, so E_SupperCook from a box beats E_AddComboTime from a streak.
        var boost = ReportedBoosts.LastOrDefault(mysteryBox.Contains);
        return boost != 0 ? boost : ReportedBoosts.LastOrDefault(winStreak.Contains);
    }

    /// <summary>Reports the level when its outcome is final.</summary>
    internal void SendLevel(LevelResult result, bool isFromQuit)
    {
        var level = result.LevelCollection;
        var rules = level.CopyConfig;
        var info = LevelInfo;
        info.LevelId = level.ActivityType == 0 ? level.LevelId : level.ActivityLevelId;
        info.MapId = level.MapId;
        info.KeyLevel = rules.UnlockFragment > 0;
        info.LevelMode = $"{result.PassType}";
        info.LevelRequirement = (GameFailedTypeEnum)rules.LevelFailType switch
        {
            GameFailedTypeEnum.E_Drop => "Throw",
            GameFailedTypeEnum.E_Burnt => "Scorch",
            GameFailedTypeEnum.E_Leave => "Angry",
            GameFailedTypeEnum.E_All => "All",
            _ => "Non",
        };
        info.LevelTime = rules.TimeOut;
        // Set to 1, not added up, since a start boost counts once per run. BoostEffects counts
        // other kinds in the same dictionary, so those counts stay.
        foreach (var boost in result.StartBoosts)
            info.Boosts[(int)boost] = 1;
        info.WinStreakBoost = (int)_winStreakBoost;
        info.ComboBreakTimes = level.ComboBreakTimes;
        (info.UpgradeFood, info.UpgradeKitchenware) = CommonUtils.GetUpgradeTotalLevelInMap(level.MapId);
        info.LevelEndTime = Clock.DeviceNow;
        info.LevelScore = result.CurrentScore;
        // A lost level pays nothing, though RewardCoins holds what was earned even then. Endless
        // levels report 0 coins when won too, but still report their tips.
        info.Coin = result.IsSuccess && !result.IsEndless ? result.RewardCoins : 0;
        info.ComboScore = result.ComboCoin;
        info.Tips = result.IsSuccess ? result.Tips : 0;
        // Quitting goes before the outcome, here and in the fail reason.
        info.LevelResult = isFromQuit ? "quit" : result.IsSuccess ? "pass" : "fail";
        info.CustomerComplete = result.ServeCustomerCount;
        // The average patience left per fully served guest: 1.5 over 3 guests gives 0.5. Without
        // the check, a run that served nobody would divide by zero.
        info.CustomerPatience = result.ServeCustomerCount == 0 ? 0 : result.TotalPatience / result.ServeCustomerCount;
        info.EnterTime = GameHelper.GetLevelEnterTime(level.LevelId);
        info.FailReason = isFromQuit ? "quit" : result.IsSuccess ? "" : ReasonOf(result.TriggeredFailedType);
        QuilloBI.SendEvent(info);
    }

    /// <summary>
    /// E_None ends up as "target": the level was lost without a forbidden mistake because the score
    /// fell short of the goal.
    /// </summary>
    private static string ReasonOf(GameFailedTypeEnum mistake) => mistake switch
    {
        GameFailedTypeEnum.E_Drop => "throw",
        GameFailedTypeEnum.E_Burnt => "burn",
        GameFailedTypeEnum.E_Leave => "customer_leave",
        _ => "target",
    };
}
