using Quillo.Game.Data.Worlds;
using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>The player has new stars in a restaurant.</summary>
public sealed class LevelStarsEvent(WorldMapConfig worldMapConfig) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "LEVEL_STARS";

    public WorldMapConfig WorldMapConfig { get; } = worldMapConfig;
}
