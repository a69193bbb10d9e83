namespace Quillo.Game.Sdk.Core;

/// <summary>The push channel was closed.</summary>
public sealed record SocketIODisconnected;
