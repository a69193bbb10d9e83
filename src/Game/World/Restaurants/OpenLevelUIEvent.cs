using Quillo.Game.Events;

namespace Quillo.Game.World.Restaurants;

/// <summary>Asks for the level window on one of its tabs.</summary>
public sealed class OpenLevelUIEvent(OpenLevelUIEvent.Tab tab, int cellConfigId) : BaseEvent(EventType, tab, cellConfigId), INamedEvent
{
    public static string EventType => "OPEN_LEVEL_UI";

    public enum Tab
    {
        Level = 0,
        Food = 1,
        Cooker = 2,
        Upgrade = 3,
    }

    public Tab OpenTab { get; } = tab;

    public int CellConfigId { get; } = cellConfigId;
}
