using Quillo.Game.Events;
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts guests who got all they had ordered.</summary>
public sealed class ServeDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = "SERVE_CUSTOMER";

    public override void OnValueChange(BaseEvent raised) => Count(((ServeCustomerEvent)raised).CustomerCount);
}
