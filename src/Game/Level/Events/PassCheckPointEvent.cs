using Quillo.Game.Events;

namespace Quillo.Game.Level.Events;

/// <summary>A level was won.</summary>
public sealed class PassCheckPointEvent(int checkPointPassStar) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "PASS_CHECKPOINT";

    /// <summary>The place of the level in its cell, 1 to 3.</summary>
    public int CheckPointPassStar { get; } = checkPointPassStar;
}
