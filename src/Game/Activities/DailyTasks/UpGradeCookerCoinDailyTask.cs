using Quillo.Game.Events;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts the coins that better devices cost.</summary>
public sealed class UpGradeCookerCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = UpGradeCookerEvent.EventType;

    public override void OnValueChange(BaseEvent raised) => Count(((UpGradeCookerEvent)raised).CostCurrency);
}
