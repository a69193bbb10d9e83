using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>Who can be sent energy or asked for it was read anew, or could not be.</summary>
public sealed class RefreshFacebookFriendsEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "REFRESH_FACEBOOK_FRIENDS";
}
