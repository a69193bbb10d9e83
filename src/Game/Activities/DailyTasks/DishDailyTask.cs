using Quillo.Game.Events;
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts served dishes.</summary>
public sealed class DishDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = "DISH_SENT";

    public override void OnValueChange(BaseEvent raised) => Count(((DishSentEvent)raised).FoodCountMap.Values.Sum());
}
