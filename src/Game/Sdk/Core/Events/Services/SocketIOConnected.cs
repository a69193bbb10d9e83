namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The push channel is open.</summary>
public sealed record SocketIOConnected;
