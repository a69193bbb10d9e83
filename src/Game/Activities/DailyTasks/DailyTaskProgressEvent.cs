using Quillo.Game.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>A task has come further.</summary>
public sealed class DailyTaskProgressEvent() : BaseEvent(EventType)
{
    public const string EventType = "DAILYTASK_PROGRESS";
}
