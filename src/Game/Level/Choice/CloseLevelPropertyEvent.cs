using Quillo.Game.Events;

namespace Quillo.Game.Level.Choice;

/// <summary>Closes the level window, from wherever the player goes on.</summary>
public sealed class CloseLevelPropertyEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "CLOSE_LEVEL_PROPERY_WINDOW";
}
