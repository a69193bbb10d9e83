/*
 * Counts 1 for a PassCheckPointEvent with exactly three stars, and 0 for one with fewer.
 */
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts third stars.</summary>
public sealed class Star3DailyTask(int taskId) : DailyTask(taskId)
{
    private const int ThirdStar = 3;

    public override void Init() => Hear<PassCheckPointEvent>(raised => Count(raised.CheckPointPassStar == ThirdStar ? 1 : 0));
}
