/*
 * Adds the coin value of each AddTipCoinEvent, so progress is coins, not tips.
 */
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts tips.</summary>
public sealed class TipCoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<AddTipCoinEvent>(raised => Count(raised.CoinValue));
}
