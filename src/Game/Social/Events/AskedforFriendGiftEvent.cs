/*
 * Carries the ids of the friends asked, copied on creation, so later changes to the caller's
 * collection don't show.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>Friends were asked for energy.</summary>
public sealed class AskedforFriendGiftEvent(IEnumerable<string> facebookIds) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "ASKEDFOR_FRIEND_GIFT";

    public IReadOnlyList<string> FacebookIds { get; } = [.. facebookIds];
}
