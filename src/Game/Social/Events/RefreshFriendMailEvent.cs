using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>What friends have sent was read anew.</summary>
public sealed class RefreshFriendMailEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "REFRESH_FRIEND_MAIL";
}
