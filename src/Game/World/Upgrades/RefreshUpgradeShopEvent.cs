using Quillo.Game.Events;

namespace Quillo.Game.World.Upgrades;

/// <summary>Something in the kitchen got better; the id is -1 when more than one thing may look different.</summary>
public sealed class RefreshUpgradeShopEvent(int itemId) : BaseEvent(EventType, itemId), INamedEvent
{
    public static string EventType => "REFRESH_UPGRADE_SHOP";

    public int ItemId { get; } = itemId;
}
