using Quillo.Game.Data.Common.Bonus;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts for a running task. This one counts nothing; each kind that does listens for an event of its own.</summary>
public class DailyTask(int taskId) : EventCounter
{
    public int TaskId { get; } = taskId;

    public TaskConfig Config { get; } = DailyTaskModel.GetOneTaskCfg(taskId);

    private static DailyTaskModel Model => Manager<DailyTaskModel>.Instance;

    /// <summary>Tells that the task has been counted.</summary>
    protected static void OnValueChange()
    {
        Model.SetRedPoint();
        Model.ProgressChanage();
    }

    protected void Count(int value)
    {
        Model.AddTaskProgress(TaskId, value);
        OnValueChange();
    }
}
