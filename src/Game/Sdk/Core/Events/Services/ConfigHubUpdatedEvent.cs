namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The server's configurations were taken over.</summary>
public sealed record ConfigHubUpdatedEvent;
