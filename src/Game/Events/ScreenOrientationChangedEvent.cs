namespace Quillo.Game.Events;

/// <summary>The device was turned, and windows must keep clear of other edges of its screen. No desktop raises it.</summary>
public sealed class ScreenOrientationChangedEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "SCREEN_ORIENTATION_CHANGED";
}
