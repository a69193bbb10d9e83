/*
 * Adds up the amounts of all foods in a DishSentEvent: 2 and 1 count 3.
 */
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts served dishes.</summary>
public sealed class DishDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<DishSentEvent>(raised => Count(raised.FoodCountMap.Values.Sum()));
}
