using Quillo.Game.App.Events;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>Other packs are on sale.</summary>
public sealed class SaleUpdateEvent() : BaseEvent(EventType)
{
    public const string EventType = "SALE_UPDATE";
}
