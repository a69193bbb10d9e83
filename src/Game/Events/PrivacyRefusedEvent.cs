namespace Quillo.Game.Events;

/// <summary>The player does not agree to the privacy terms, and is asked again.</summary>
public sealed class PrivacyRefusedEvent() : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "PRIVACY_REFUSED";
}
