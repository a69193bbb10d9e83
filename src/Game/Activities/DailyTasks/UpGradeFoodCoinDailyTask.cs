using Quillo.Game.Events;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts the coins that better foods cost.</summary>
public sealed class UpGradeFoodCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = UpGradeFoodEvent.EventType;

    public override void OnValueChange(BaseEvent raised) => Count(((UpGradeFoodEvent)raised).CostCurrency);
}
