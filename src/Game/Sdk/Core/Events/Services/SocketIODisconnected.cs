namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The push channel was closed.</summary>
public sealed record SocketIODisconnected;
