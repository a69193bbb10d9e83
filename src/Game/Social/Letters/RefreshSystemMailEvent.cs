using Quillo.Game.Events;

namespace Quillo.Game.Social.Letters;

/// <summary>The game server has told which letters there are, or could not be asked.</summary>
public sealed class RefreshSystemMailEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "REFRESH_SYSTEM_MAIL";
}
