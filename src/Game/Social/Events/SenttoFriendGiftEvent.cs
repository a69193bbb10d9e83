using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>Friends were sent energy.</summary>
public sealed class SenttoFriendGiftEvent(IEnumerable<string> facebookIds) : BaseEvent(EventType)
{
    public const string EventType = "SENTTO_FRIEND_GIFT";

    public IReadOnlyList<string> FacebookIds { get; } = [.. facebookIds];
}
