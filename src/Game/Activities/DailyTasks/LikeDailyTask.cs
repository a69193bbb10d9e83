using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts guests who paid with a smile.</summary>
public sealed class LikeDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => Hear<LikeReceivedEvent>(raised => Count(raised.LikeCount));
}
