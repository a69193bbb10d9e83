/*
 * Counts one for each PassCheckPointEvent, whatever number of stars it carries.
 */
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts won levels.</summary>
public sealed class PassDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<PassCheckPointEvent>(_ => Count(1));
}
