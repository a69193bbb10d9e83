using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>How often each combo was reached in a level.</summary>
public sealed class GetComboEvent(IReadOnlyDictionary<int, int> comboCountMap, bool isSucessful) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "GET_COMBO";

    public IReadOnlyDictionary<int, int> ComboCountMap { get; } = comboCountMap;

    public bool IsSucessful { get; } = isSucessful;
}
