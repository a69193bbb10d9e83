using Quillo.Game.Events;

namespace Quillo.Game.UI.Badges;

/// <summary>The value of a badge has changed.</summary>
public sealed class RedPointEvent(int index, int value) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "REDPOINT";

    /// <summary>The badge's place in the table.</summary>
    public int Index { get; } = index;

    public int Value { get; } = value;
}
