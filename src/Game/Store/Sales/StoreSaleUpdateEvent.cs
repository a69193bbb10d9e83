using Quillo.Game.Events;

namespace Quillo.Game.Store.Sales;

/// <summary>A sale has begun, has ended or has moved on.</summary>
public sealed class StoreSaleUpdateEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "STORE_SALE_UPDATE";
}
