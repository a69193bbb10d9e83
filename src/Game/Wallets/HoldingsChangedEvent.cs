using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

/// <summary>The player holds more or less of something than before, and nothing flies.</summary>
public sealed class HoldingsChangedEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "HOLDINGS_CHANGED";
}
