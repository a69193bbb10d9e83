using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>The player has taken a friend's energy.</summary>
public sealed class ClaimedFriendGiftEvent(string giftId) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "CLAIMED_FRIEND_GIFT";

    public string GiftId { get; } = giftId;
}
