using Quillo.Game.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>The player has watched a video to get another task.</summary>
public sealed class RefreshDailyTaskShowADEvent(int taskId) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "REFRESH_DAILYTASK_SHOWAD";

    /// <summary>The place of the task, 0 to 3.</summary>
    public int TaskID { get; } = taskId;
}
