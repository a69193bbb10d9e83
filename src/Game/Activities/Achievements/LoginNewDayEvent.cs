using Quillo.Game.Events;

namespace Quillo.Game.Activities.Achievements;

/// <summary>The game looks whether the player is here for the first time today.</summary>
public sealed class LoginNewDayEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "LOGIN_NEWDAY";
}
