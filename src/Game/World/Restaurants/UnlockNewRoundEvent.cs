using Quillo.Game.Events;

namespace Quillo.Game.World.Restaurants;

/// <summary>A round was opened with keys.</summary>
public sealed class UnlockNewRoundEvent(int levelId) : BaseEvent(EventType, levelId), INamedEvent
{
    public static string EventType => "UNLOCK_NEW_ROUND";

    public int LevelId { get; } = levelId;
}
