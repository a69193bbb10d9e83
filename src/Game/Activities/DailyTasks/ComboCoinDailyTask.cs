using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts the coins that combos bring.</summary>
public sealed class ComboCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<AddComboCoinEvent>(raised => Count(raised.CoinValue));
}
