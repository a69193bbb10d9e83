namespace Quillo.Game.App.Events;

/// <summary>The player agrees to the privacy terms.</summary>
public sealed class PrivacyAcceptedEvent() : BaseEvent("PRIVACY_ACCEPTED");
