namespace Quillo.Game.Events;

/// <summary>The player agrees to the privacy terms.</summary>
public sealed class PrivacyAcceptedEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "PRIVACY_ACCEPTED";
}
