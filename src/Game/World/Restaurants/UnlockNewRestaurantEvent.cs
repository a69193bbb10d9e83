using Quillo.Game.Events;

namespace Quillo.Game.World.Restaurants;

/// <summary>Keys opened a round outside the player's restaurant; the id is -1 when no restaurant opened with it.</summary>
public sealed class UnlockNewRestaurantEvent(int mapId) : BaseEvent(EventType, mapId), INamedEvent
{
    public static string EventType => "UNLOCK_NEW_RESTAURANT_AFTER_WINDOW_CLOSED";

    public int MapId { get; } = mapId;
}
