using Quillo.Game.Events;
using Quillo.Game.Store;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts used boosts.</summary>
public sealed class BoostDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = UseItemEvent.EventType;

    public override void OnValueChange(BaseEvent raised) => Count(1);
}
