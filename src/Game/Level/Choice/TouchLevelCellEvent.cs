/*
 * Carries the chosen cell to its listeners: the level list focuses it, the window refreshes the
 * kitchen for its level.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Level.Choice;

/// <summary>The player has chosen a level.</summary>
public sealed class TouchLevelCellEvent(LevelCellController cell) : BaseEvent(EventType, cell), INamedEvent
{
    public static string EventType => "TOUCH_LEVEL_CELL";

    public LevelCellController Cell { get; } = cell;
}
