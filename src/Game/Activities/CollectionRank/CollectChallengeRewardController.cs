/*
 * Shows a box of treats that has just been claimed, with its rewards and the number its task asked
 * for. The leaderboard makes the claim before it calls Open, so nothing is paid here. Closing the
 * window raises the event on which the leaderboard draws its next box.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>A box of treats springs open.</summary>
public sealed class CollectChallengeRewardController : EventRewardWindow
{
    /// <summary>
    /// Kept from Open, because the claim has already moved the model's CurrentTaskId on to the next
    /// task.
    /// </summary>
    private int _task;

    protected override ActivityEntityBaseModel Event => Race;

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    public static CollectChallengeRewardController? Open(int task) => Race.OpenWindow<CollectChallengeRewardController>(
        window => (window.Rewards, window._task) = (CommonUtils.RewardStringToData(Race.GetTaskRewardString(task)), task));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var task = _task;
        ShowBox("Cheer/Box", Race.GetTaskBoxImage(task), Race.GetTaskBoxImage(task, isOpen: true));
        GetItem<Label>(Root + "Found")!.Text =
            Texts.Get("&key.UI_race_found", $"{Race.GetTaskCollectionNumber(task)}");
    }

    /// <summary>The next box takes the place of this one.</summary>
    protected override void OnCloseWindow(bool destroy) =>
        Manager<EventDispatcher>.Instance.DispatchEvent(new CollectionRankActivityStateChangedEvent());
}
