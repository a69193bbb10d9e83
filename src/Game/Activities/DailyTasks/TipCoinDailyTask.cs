using Quillo.Game.Events;
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts tips.</summary>
public sealed class TipCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = "ADD_TIPCOIN";

    public override void OnValueChange(BaseEvent raised) => Count(((AddTipCoinEvent)raised).CoinValue);
}
