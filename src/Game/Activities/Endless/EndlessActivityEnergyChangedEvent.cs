using Quillo.Game.Events;

namespace Quillo.Game.Activities.Endless;

/// <summary>A free evening was used, or has come back.</summary>
public sealed class EndlessActivityEnergyChangedEvent(int currentNumber, int changedNumber) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "ENDLESS_ACTIVITY_ENERGY_CHANGED";

    public int CurrentNumber { get; } = currentNumber;

    public int ChangedNumber { get; } = changedNumber;
}
