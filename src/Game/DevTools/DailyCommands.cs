using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.DailyBonus;
using Quillo.Game.Activities.DailyTasks;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with tasks and achievements.</summary>
internal static class DailyCommands
{
    /// <summary>"tasks done" finishes the tasks of the day, "tasks new" draws others, and "tasks 12" puts that one first.</summary>
    public static IEnumerator<Wait?> Tasks(DriveContext context, IReadOnlyList<string> arguments)
    {
        var tasks = Manager<DailyTaskModel>.Instance;

        // Before the player has been at home, there are none yet.
        tasks.CheckData();
        if (DriveContext.Text(arguments, 0) == "done")
            tasks.Debug_finishAllDailyTask();
        else if (DriveContext.Text(arguments, 0) == "new")
            tasks.Debug_refreshDailyTask();
        else
            tasks.Debug_setTask(DriveContext.Int(arguments, 0));
        yield return Wait.Frame;
    }

    /// <summary>"gift": takes the gift of the day, so that it does not greet the player. "gift new" begins the week anew.</summary>
    public static IEnumerator<Wait?> Gift(DriveContext context, IReadOnlyList<string> arguments)
    {
        if (arguments is ["new", ..])
        {
            Manager<DailyBonusModel>.Instance.Debug_clear();
            yield break;
        }

        for (var day = 1; day <= DailyBonusModel.DailyDays; day++)
            Manager<DailyBonusModel>.Instance.ClaimBonus(day, disEvent: true, ratio: 1);
        yield return Wait.Frame;
    }

    /// <summary>"achieve 1 50": counts on for an achievement.</summary>
    public static IEnumerator<Wait?> Achieve(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<AchievementModel>.Instance.Debug_ChangerProgressInfo(DriveContext.Text(arguments, 0), DriveContext.Int(arguments, 1));
        yield return Wait.Frame;
    }
}
