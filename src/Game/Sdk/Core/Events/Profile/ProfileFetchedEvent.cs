namespace Quillo.Game.Sdk.Core;

/// <summary>The game server's profile has come.</summary>
public sealed record ProfileFetchedEvent;
