using Quillo.Game.App.Events;

namespace Quillo.Game.World.Upgrades;

/// <summary>A device got better.</summary>
public sealed class UpGradeCookerEvent() : BaseEvent(EventType)
{
    public const string EventType = "UPGRADECOOKER";
}
