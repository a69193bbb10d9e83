using Quillo.Game.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>A task has come further.</summary>
public sealed class DailyTaskProgressEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "DAILYTASK_PROGRESS";
}
