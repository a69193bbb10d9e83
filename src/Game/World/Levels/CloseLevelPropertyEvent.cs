using Quillo.Game.App.Events;

namespace Quillo.Game.World.Levels;

/// <summary>Closes the level window, from wherever the player goes on.</summary>
public sealed class CloseLevelPropertyEvent() : BaseEvent(EventType)
{
    public const string EventType = "CLOSE_LEVEL_PROPERY_WINDOW";
}
