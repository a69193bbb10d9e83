using Quillo.Game.App.Events;

namespace Quillo.Game.World.Upgrades;

/// <summary>A food got better.</summary>
public sealed class UpGradeFoodEvent() : BaseEvent(EventType)
{
    public const string EventType = "UPGRADEFOOD";
}
