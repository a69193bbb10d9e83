using Quillo.Game.Events;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The player has taken a treat.</summary>
public sealed class CollectionRankActivityStateChangedEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "COLLECTION_RANK_ACTIVITY_STATE_CHANGED";
}
