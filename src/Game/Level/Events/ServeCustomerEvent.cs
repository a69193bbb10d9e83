using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>The guests who got all they had ordered in a level.</summary>
public sealed class ServeCustomerEvent(int customerCount, bool isSucessful) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "SERVE_CUSTOMER";

    public int CustomerCount { get; } = customerCount;

    public bool IsSucessful { get; } = isSucessful;
}
