using Quillo.Game.Events;
using Quillo.Game.Level.Guests;

namespace Quillo.Game.Level.Guides;

/// <summary>Something happened in a level that a guide may wait for.</summary>
public sealed class GuideGameEvent(GGEventTypeEnum type, int param = 0) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "GUIDE_GAME_EVENT";

    public GGEventTypeEnum GuideEventType { get; } = type;

    public int ParamId { get; } = param;

    public int DropFoodId { get; init; }

    public int DropAreaId { get; init; }

    public int BurnFoodId { get; init; }

    public int BurnAreaId { get; init; }

    /// <summary>The guest who left, when a level was lost by it.</summary>
    public Customer? LeaveCustomer { get; init; }

    /// <summary>What happens when no guide takes the event up.</summary>
    public Action? EndAction { get; init; }
}
