/*
 * Couples per-dish counts with an outcome flag under one event type name.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>The dishes served in a level, by name.</summary>
public sealed class DishSentEvent(IReadOnlyDictionary<string, int> foodCountMap, bool isSucessful) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "DISH_SENT";

    /// <summary>
    /// Keeps the caller's dictionary itself, so later changes to it show here.
    /// </summary>
    public IReadOnlyDictionary<string, int> FoodCountMap { get; } = foodCountMap;

    public bool IsSucessful { get; } = isSucessful;
}
