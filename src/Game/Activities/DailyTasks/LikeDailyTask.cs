using Quillo.Game.Events;
using Quillo.Game.Level.Events;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Counts guests who left happy.</summary>
public sealed class LikeDailyTask(int taskId) : DailyTask(taskId)
{
    public override void Init() => EventKey = "LIKE_RECEIVED";

    public override void OnValueChange(BaseEvent raised) => Count(((LikeReceivedEvent)raised).LikeCount);
}
