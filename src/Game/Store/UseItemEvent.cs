using Quillo.Game.Events;

namespace Quillo.Game.Store;

/// <summary>The player has used a boost, from the stock or a free one.</summary>
public sealed class UseItemEvent(int itemType) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "USE_ITEM";

    public int ItemType { get; } = itemType;
}
