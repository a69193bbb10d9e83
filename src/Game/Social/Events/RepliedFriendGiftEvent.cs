using Quillo.Game.Events;

namespace Quillo.Game.Social.Events;

/// <summary>The player has given a friend what they asked for.</summary>
public sealed class RepliedFriendGiftEvent(string giftId) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "REPLIED_FRIEND_GIFT";

    public string GiftId { get; } = giftId;
}
