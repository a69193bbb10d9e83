using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Tips;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>What tasks and their chest pay.</summary>
public sealed partial class DailyTaskModel
{
    /// <summary>The chest's lid is open by then.</summary>
    private const float SecondsUntilGemsShow = 1;

    /// <summary>Nothing else opens at home once it has been quiet for so long.</summary>
    private const float SecondsOfQuiet = 1;

    /// <summary>Pays the gems of a task that is done; false for any other. Displays of gems follow when these have flown there.</summary>
    public bool ClaimDailyTaskReward(int slot)
    {
        if (!IsDone(slot))
            return false;
        Save.LastTaskCookingRewardFetched[slot] = true;
        var task = GetOneTaskCfg(GetTaskId(slot));
        Manager<DiamondModel>.Instance.AddDiamond(task.Diamond, new ItemChangeReasonArgs(ItemChangeReason.TaskReward, $"{task.Id}"), disEvent: false);
        SetRedPoint();
        return true;
    }

    /// <summary>Opens the chest; false when that is not due.</summary>
    public bool ClaimDailyTaskBonusReward()
    {
        if (GetDailiTaskBonusState() != EDailyTaskBonusState.CLAM)
            return false;
        if (GetDailyTaskBonusCfg(Save.CurrentTaskBonusId) is null)
            RefreshDailyBonus();
        if (GetDailyTaskBonusCfg(Save.CurrentTaskBonusId) is { } chest)
            Pay(chest, Save.CurrentTaskBonusCount);
        Save.LastTaskBonusClaimed = true;
        SetRedPoint();
        return true;
    }

    private static void Pay(TaskBonusConfig chest, int count)
    {
        var reason = new ItemChangeReasonArgs(ItemChangeReason.TaskBonus);
        if (chest.BoostId != 0)
        {
            Manager<StoreUIModel>.Instance.AddBoost(chest.BoostId, count, reason);
            return;
        }

        Manager<DiamondModel>.Instance.AddDiamond(count, reason, disEvent: false);
        Stage.Current.Routines.Start(CommonUtils.DelayWork(SecondsUntilGemsShow, () => ShowGems(count)));
    }

    private static void ShowGems(int change) => Manager<EventDispatcher>.Instance.DispatchEvent(
        new DiamondChangedEventd(Manager<DiamondModel>.Instance.DiamondNumber, change));

    /// <summary>Whoever did not come back in time to collect gets it all the same, and a word about it.</summary>
    private void CollectRest()
    {
        var before = Manager<DiamondModel>.Instance.DiamondNumber;
        var isPaid = AllSlots.Count(ClaimDailyTaskReward) > 0;
        isPaid |= ClaimDailyTaskBonusReward();
        if (!isPaid)
            return;
        ShowGems(Manager<DiamondModel>.Instance.DiamondNumber - before);
        Stage.Current.Routines.Start(TellOfRest());
    }

    /// <summary>It may have come while a level or its result is on the screen, and the windows with which the home begins would cover it.</summary>
    private static IEnumerator<Wait?> TellOfRest()
    {
        for (var quiet = 0f; quiet < SecondsOfQuiet; quiet = IsHomeQuiet() ? quiet + Stage.Current.Time.Delta : 0)
            yield return Wait.Frame;
        UIPublicTextFlyController.Popup("&key.UI_tasks_rest");
    }

    private static bool IsHomeQuiet() => PopVisit.IsHomeFree() && Manager<PopUIManager>.Instance is { Visit: not null, IsShowing: false };
}
