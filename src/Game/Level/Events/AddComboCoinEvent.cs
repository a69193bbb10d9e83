using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>The coins that combos brought in a level.</summary>
public sealed class AddComboCoinEvent(int coinValue, bool isSucessful) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "ADD_COMBOCOIN";

    public int CoinValue { get; } = coinValue;

    public bool IsSucessful { get; } = isSucessful;
}
