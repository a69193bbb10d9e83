using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Remote;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Common;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>
/// Four small orders at a time, which pay gems, and a chest for players who have collected three of them. After twelve hours others
/// take their place.
/// </summary>
public sealed partial class DailyTaskModel
{
    public const int Slots = 4;
    public const int ChestTasks = 3;

    private const string NoTask = "0";
    private const long Life = 12 * 3600 * 1000;
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_RefreshDailyTask;

    private static readonly TimeSpan ProgressDelay = TimeSpan.FromSeconds(0.1);

    /// <summary>The set was renewed, and the window still shows the old one.</summary>
    public bool IsRefreshDayed { get; set; }

    /// <summary>Who counts for each place.</summary>
    public Dictionary<int, DailyTask> InsDailiTaskMap { get; } = [];

    /// <summary>What the player has seen of each task; null until the first look at the tasks in this run of the game.</summary>
    public List<NotifyProgress>? LastNotifyProgress { get; private set; }

    private static IReadOnlyList<TaskConfig> TaskConfigs => Manager<GameConfigManager>.Instance.TaskConfigs;

    private static IReadOnlyList<TaskBonusConfig> TaskBonusConfigs => Manager<GameConfigManager>.Instance.TaskBonusConfigs;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static IEnumerable<int> AllSlots => Enumerable.Range(0, Slots);

    /// <summary>Begins to count for the tasks in the save, also for those of a save that has taken the place of another.</summary>
    public void Init()
    {
        LastNotifyProgress = null;
        RefreshAllEventListene();
        SetRedPoint();
    }

    public void RefreshAllEventListene()
    {
        foreach (var task in InsDailiTaskMap.Values)
            task.RemoveEventListener();
        InsDailiTaskMap.Clear();
        if (Save.LastTaskCookingContent.Count > 0)
            AllSlots.ToList().ForEach(AddOneTaskEventListener);
    }

    /// <summary>Draws new tasks when the old ones have had their time. What was earned with those is paid first.</summary>
    public void CheckData()
    {
        if (Utils.IsFromFarAhead(Save.LastCreateDailyTaskTime))
            Save.LastCreateDailyTaskTime = Clock.DeviceNow;
        if (Save.LastTaskRefreshTime == 0 || GetRefreshTime() < 0)
        {
            Manager<StorageManager>.Instance.GiveByItself(CollectRest);
            IsRefreshDayed = true;
            MakeNewSet();
        }

        LastNotifyProgress ??= [.. AllSlots.Select(static slot => new NotifyProgress(slot, Save.LastTaskCookingProgress[slot]))];
    }

    /// <summary>Seconds until the next tasks; below 0 when they are due.</summary>
    public int GetRefreshTime() => (int)((Save.LastCreateDailyTaskTime + Life - Clock.DeviceNow) / 1000);

    public long GetRefreshIntervalTime() => Life;

    /// <summary>Puts another task in a place. It is never the one that stood there, nor like those beside it.</summary>
    public void RefreshOneDailyTask(int slot)
    {
        var old = Save.LastTaskCookingContent[slot];
        Save.LastTaskCookingContent[slot] = NoTask;
        var taken = Save.LastTaskCookingContent
            .Where(static task => task != NoTask)
            .Select(static task => GetOneTaskCfg(CommonUtils.StringToInt(task)).Category)
            .ToHashSet();
        var drawn = Draw(
            TaskConfigs.Where(row => row.Valid == 1 && !taken.Contains(row.Category) && $"{row.Id}" != old && CanBeDone(row)),
            static row => row.Probability);
        Put(slot, drawn?.Id ?? 0);
    }

    /// <summary>Puts a certain task in the first place.</summary>
    public void Debug_setTask(int taskId) => Put(slot: 0, taskId);

    private void Put(int slot, int taskId)
    {
        Save.LastTaskCookingContent[slot] = $"{taskId}";
        Save.LastTaskCookingRewardFetched[slot] = false;
        Save.LastTaskCookingProgress[slot] = 0;
        if (LastNotifyProgress is not null)
            LastNotifyProgress[slot] = new NotifyProgress(slot, 0);
        AddOneTaskEventListener(slot);
    }

    /// <summary>The task in a place, or -1.</summary>
    public int GetTaskId(int slot) => slot < Save.LastTaskCookingContent.Count ? CommonUtils.StringToInt(Save.LastTaskCookingContent[slot]) : -1;

    public int GetTaskIndex(int taskId) => Math.Max(0, Save.LastTaskCookingContent.IndexOf(taskId.ToString(CultureInfo.InvariantCulture)));

    /// <summary>The row of a task, or an empty one.</summary>
    public static TaskConfig GetOneTaskCfg(int taskId) => TaskConfigs.FirstOrDefault(row => row.Id == taskId) ?? new TaskConfig();

    public Sprite? GetIconSpriteFrame(int taskId) =>
        Manager<ResourcesManager>.Instance.GetSprite("UIDailyTask/UIDailyTask", GetOneTaskCfg(taskId).TaskIcon);

    /// <summary>Somebody else may have signed in, who has no such task yet.</summary>
    public void AddTaskProgress(int taskId, int addValue)
    {
        if (addValue != 0 && Save.LastTaskCookingContent.Contains(taskId.ToString(CultureInfo.InvariantCulture)))
            Save.LastTaskCookingProgress[GetTaskIndex(taskId)] += addValue;
    }

    public EDailyTaskState GetDailiTaskState(int slot)
    {
        if (IsDone(slot))
            return EDailyTaskState.CLAM;
        if (IsOver(slot) || !Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true))
            return IsOver(slot) ? EDailyTaskState.ENDED : EDailyTaskState.ONTASK;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{Position}");
        return EDailyTaskState.AD;
    }

    public EDailyTaskBonusState GetDailiTaskBonusState() =>
        Save.LastTaskBonusClaimed ? EDailyTaskBonusState.ENDED
            : GetFinishDailyTaskNum() >= ChestTasks ? EDailyTaskBonusState.CLAM
            : EDailyTaskBonusState.ONTASK;

    /// <summary>How many tasks were collected.</summary>
    public int GetFinishDailyTaskNum() => Save.LastTaskCookingRewardFetched.Count(static isFetched => isFetched);

    /// <summary>The chest's row; ids are places in the table.</summary>
    public TaskBonusConfig? GetDailyTaskBonusCfg(int rewardId) => TaskBonusConfigs.ElementAtOrDefault(rewardId - 1);

    public void SetRedPoint() =>
        Manager<RedPointCenter>.Instance.Set("dailyTask", Save.LastCreateDailyTaskTime != 0 && GetRedPointState() == 1 ? 1 : 0);

    public int GetRedPointState() =>
        AllSlots.Any(slot => GetDailiTaskState(slot) == EDailyTaskState.CLAM) || GetDailiTaskBonusState() == EDailyTaskBonusState.CLAM ? 1 : 0;

    /// <summary>Tells, once the level's other news are out, that tasks have come further.</summary>
    public void ProgressChanage() => Stage.Current.Routines.Start(CommonUtils.DelayWork(
        (float)ProgressDelay.TotalSeconds, static () => Manager<EventDispatcher>.Instance.DispatchEvent(new DailyTaskProgressEvent())));

    public bool ShouldShowTaskIcon() =>
        Manager<DebugModel>.Instance.OpenAllModule
        || CommonUtils.IsLevelUnlocked(Manager<GameConfigManager>.Instance.GlobalConfig.DailyTaskUnlockLevel);

    public void Debug_finishAllDailyTask()
    {
        foreach (var slot in AllSlots)
            Save.LastTaskCookingProgress[slot] = Math.Max(Save.LastTaskCookingProgress[slot], GetOneTaskCfg(GetTaskId(slot)).Count);
        SetRedPoint();
        ProgressChanage();
    }

    public void Debug_refreshDailyTask()
    {
        Save.LastCreateDailyTaskTime = 0;
        CheckData();
        SetRedPoint();
    }

    private static bool IsOver(int slot) =>
        slot < 0 || slot >= Save.LastTaskCookingRewardFetched.Count || Save.LastTaskCookingRewardFetched[slot];

    private bool IsDone(int slot) => !IsOver(slot) && Save.LastTaskCookingProgress[slot] >= GetOneTaskCfg(GetTaskId(slot)).Count;

    private void MakeNewSet()
    {
        Save.LastTaskCookingContent.Clear();
        Save.LastTaskCookingRewardFetched.Clear();
        Save.LastTaskCookingProgress.Clear();
        foreach (var _ in AllSlots)
        {
            Save.LastTaskCookingContent.Add(NoTask);
            Save.LastTaskCookingRewardFetched.Add(false);
            Save.LastTaskCookingProgress.Add(0);
        }

        foreach (var slot in AllSlots)
            RefreshOneDailyTask(slot);
        Save.LastTaskRefreshTime = Clock.DeviceNow;
        RefreshDailyBonus();
        Save.LastCreateDailyTaskTime = Clock.DeviceNow;
    }

    private void RefreshDailyBonus()
    {
        var row = Draw(TaskBonusConfigs, static row => row.Probability);
        var amount = row is null ? 0 : (int)Math.Round((new Gaussian().Rand() * row.Difference) + row.Average);
        Save.LastTaskBonusClaimed = false;
        Save.CurrentTaskBonusId = row?.Id ?? 0;
        Save.CurrentTaskBonusCount = row is null || (amount >= row.Min && amount <= row.Max) ? amount : row.Min;
    }

    private void AddOneTaskEventListener(int slot)
    {
        var taskId = GetTaskId(slot);
        if (taskId < 0)
            return;
        InsDailiTaskMap.GetValueOrDefault(slot)?.RemoveEventListener();
        var task = DailyTaskKinds.Make(taskId);
        task.Init();
        task.AddEventListener();
        InsDailiTaskMap[slot] = task;
    }

    /// <summary>Nobody can spend coins on kitchens in which everything is as good as it gets.</summary>
    private static bool CanBeDone(TaskConfig task) => task.Type switch
    {
        DailyTaskType.UPGRADECOOKERCOIN => UpgradeShopModel.CanImprove(UpgradeConfigType.Cooker),
        DailyTaskType.UPGRADEFOODCOIN => UpgradeShopModel.CanImprove(UpgradeConfigType.Food),
        _ => true,
    };

    /// <summary>A row, as likely as its weight says; null when there is none.</summary>
    private static T? Draw<T>(IEnumerable<T> rows, Func<T, int> weight)
        where T : class
    {
        var candidates = rows.ToList();
        var rest = Stage.Current.Random.Next(Math.Max(1, candidates.Sum(weight)));
        return candidates.Find(row => (rest -= weight(row)) <= 0);
    }
}
