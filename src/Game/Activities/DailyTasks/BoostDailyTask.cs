/*
 * Adds one to its task for each UseItemEvent, whatever the event holds.
 */
using Quillo.Game.Store;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts used boosts.</summary>
public sealed class BoostDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<UseItemEvent>(_ => Count(1));
}
