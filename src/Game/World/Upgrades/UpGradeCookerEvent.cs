using Quillo.Game.Events;

namespace Quillo.Game.World.Upgrades;

/// <summary>A device got better.</summary>
public sealed class UpGradeCookerEvent(int costCurrency) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "UPGRADECOOKER";

    /// <summary>The coins that were paid for it; 0 when it came for experience or gems.</summary>
    public int CostCurrency { get; } = costCurrency;
}
