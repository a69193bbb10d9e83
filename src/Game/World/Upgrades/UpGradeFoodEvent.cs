using Quillo.Game.Events;

namespace Quillo.Game.World.Upgrades;

/// <summary>A food got better.</summary>
public sealed class UpGradeFoodEvent(int costCurrency) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "UPGRADEFOOD";

    /// <summary>The coins that were paid for it; 0 when it came for experience or gems.</summary>
    public int CostCurrency { get; } = costCurrency;
}
