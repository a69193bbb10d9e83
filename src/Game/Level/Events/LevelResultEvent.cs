using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>A level was won or lost.</summary>
public sealed class LevelResultEvent(bool isSuccess) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "LEVEL_RESULT";

    public bool IsSuccess { get; } = isSuccess;
}
