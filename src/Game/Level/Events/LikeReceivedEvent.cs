using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>The guests who paid with a smile in a level.</summary>
public sealed class LikeReceivedEvent(int likeCount, bool isSucessful) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "LIKE_RECEIVED";

    public int LikeCount { get; } = likeCount;

    public bool IsSucessful { get; } = isSucessful;
}
