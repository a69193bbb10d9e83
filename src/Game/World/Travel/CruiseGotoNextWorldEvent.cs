using Quillo.Game.Events;

namespace Quillo.Game.World.Travel;

/// <summary>The player wants to take the train.</summary>
public sealed class CruiseGotoNextWorldEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "CRUISE_GOTO_NEXT_WORLD";
}
