using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The player has taken what a stage of an event gives.</summary>
public sealed class ActivityStageCompletedEvent(EActivityType activityType, int stageId) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "ACTIVITY_STAGE_COMPLETED";

    public EActivityType ActivityType => activityType;

    public int StageID => stageId;
}
