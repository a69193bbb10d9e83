using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts the coins that better devices cost.</summary>
public sealed class UpGradeCookerCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<UpGradeCookerEvent>(raised => Count(raised.CostCurrency));
}
