/*
 * Pairs a coin amount with an outcome flag, both fixed at construction, under the type name handed
 * to BaseEvent.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>The tips of a level.</summary>
public sealed class AddTipCoinEvent(int coinValue, bool isSucessful) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "ADD_TIPCOIN";

    public int CoinValue { get; } = coinValue;

    public bool IsSucessful { get; } = isSucessful;
}
