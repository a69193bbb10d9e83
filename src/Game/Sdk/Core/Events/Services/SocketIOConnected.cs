namespace Quillo.Game.Sdk.Core;

/// <summary>The push channel is open.</summary>
public sealed record SocketIOConnected;
