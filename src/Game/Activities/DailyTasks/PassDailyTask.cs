using Quillo.Game.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts won levels.</summary>
public sealed class PassDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = "PASS_CHECKPOINT";

    public override void OnValueChange(BaseEvent raised) => Count(1);
}
