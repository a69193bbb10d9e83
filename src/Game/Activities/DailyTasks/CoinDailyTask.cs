using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts coins that the player gets, wherever they come from.</summary>
public sealed class CoinDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<CoinChangedEvent>(OnRaised);

    private void OnRaised(CoinChangedEvent raised)
    {
        if (raised is { IsLanding: false, ChangedNumber: > 0 and var coins })
            Count(coins);
    }
}
