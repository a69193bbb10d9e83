using Quillo.Game.Events;

namespace Quillo.Game.Calendar;

/// <summary>The game server has told something new of an event.</summary>
public sealed class ActivityUpdateEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "ACTIVITY_UPDATE";
}
