using Quillo.Game.Events;
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts the coins that combos bring.</summary>
public sealed class ComboCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = "ADD_COMBOCOIN";

    public override void OnValueChange(BaseEvent raised) => Count(((AddComboCoinEvent)raised).CoinValue);
}
