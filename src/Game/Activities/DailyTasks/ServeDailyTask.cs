using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts guests who got all they had ordered.</summary>
public sealed class ServeDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<ServeCustomerEvent>(raised => Count(raised.CustomerCount));
}
