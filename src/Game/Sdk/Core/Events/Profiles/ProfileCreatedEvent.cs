namespace Quillo.Game.Sdk.Core.Events.Profiles;

/// <summary>The game server has made a profile for this save.</summary>
public sealed record ProfileCreatedEvent;
