/*
 * Turns a task id into the object that counts for it, by looking up the Type of its table row
 * among the known kinds. Make builds a new counter on each call and does not start it. An unknown
 * Type gives a plain DailyTask with id 0, which listens for nothing, so a strange row in the table
 * does not stop the caller.
 */
namespace Quillo.Game.Activities.DailyTasks;

/// <summary>The kinds of tasks that something counts.</summary>
public static class DailyTaskKinds
{
    /// <summary>
    /// A new kind has to be entered here, or its tasks never progress; Names follows by itself.
    /// </summary>
    private static readonly Dictionary<string, Func<int, DailyTask>> Counters = new()
    {
        [DailyTaskType.PASS] = static taskId => new PassDailyTask(taskId),
        [DailyTaskType.STAR_3] = static taskId => new Star3DailyTask(taskId),
        [DailyTaskType.SERVE] = static taskId => new ServeDailyTask(taskId),
        [DailyTaskType.DISH] = static taskId => new DishDailyTask(taskId),
        [DailyTaskType.COIN] = static taskId => new CoinDailyTask(taskId),
        [DailyTaskType.TIPCOIN] = static taskId => new TipCoinDailyTask(taskId),
        [DailyTaskType.COMBOCOIN] = static taskId => new ComboCoinDailyTask(taskId),
        [DailyTaskType.LIKE] = static taskId => new LikeDailyTask(taskId),
        [DailyTaskType.UPGRADECOOKERCOIN] = static taskId => new UpGradeCookerCoinDailyTask(taskId),
        [DailyTaskType.UPGRADEFOODCOIN] = static taskId => new UpGradeFoodCoinDailyTask(taskId),
        [DailyTaskType.BOOST] = static taskId => new BoostDailyTask(taskId),
    };

    /// <summary>As the table calls them.</summary>
    public static IReadOnlyCollection<string> Names => Counters.Keys;

    /// <summary>What counts for a task; one of an unknown kind stays at nothing.</summary>
    public static DailyTask Make(int taskId) =>
        Counters.TryGetValue(DailyTaskModel.GetOneTaskCfg(taskId).Type, out var make) ? make(taskId) : new DailyTask(0);
}
