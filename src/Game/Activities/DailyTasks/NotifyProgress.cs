namespace Quillo.Game.Activities.DailyTasks;

/// <summary>How far the player has seen a task come.</summary>
public sealed class NotifyProgress(int taskIndex, float lastProgress)
{
    /// <summary>The place of the task, 0 to 3.</summary>
    public int TaskIndex { get; } = taskIndex;

    public float LastProgress { get; set; } = lastProgress;
}
