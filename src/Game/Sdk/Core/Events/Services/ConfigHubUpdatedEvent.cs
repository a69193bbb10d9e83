namespace Quillo.Game.Sdk.Core;

/// <summary>The server's configurations were taken over.</summary>
public sealed record ConfigHubUpdatedEvent;
