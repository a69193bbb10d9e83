using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts the coins that better foods cost.</summary>
public sealed class UpGradeFoodCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<UpGradeFoodEvent>(raised => Count(raised.CostCurrency));
}
