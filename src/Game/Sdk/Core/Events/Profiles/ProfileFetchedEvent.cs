namespace Quillo.Game.Sdk.Core.Events.Profiles;

/// <summary>The game server's profile has come.</summary>
public sealed record ProfileFetchedEvent;
