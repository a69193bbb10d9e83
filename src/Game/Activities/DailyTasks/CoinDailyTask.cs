using Quillo.Game.Events;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts coins that the player gets, wherever they come from.</summary>
public sealed class CoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = CoinChangedEvent.EventType;

    public override void OnValueChange(BaseEvent raised)
    {
        if (raised is CoinChangedEvent { IsLanding: false, ChangedNumber: > 0 and var coins })
            Count(coins);
    }
}
