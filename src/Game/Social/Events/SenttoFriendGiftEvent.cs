/*
 * Carries the ids of the friends sent energy, copied on creation, apart from the caller's own
 * collection.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>Friends were sent energy.</summary>
public sealed class SenttoFriendGiftEvent(IEnumerable<string> facebookIds) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "SENTTO_FRIEND_GIFT";

    public IReadOnlyList<string> FacebookIds { get; } = [.. facebookIds];
}
