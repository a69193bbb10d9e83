namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The push channel has failed.</summary>
public sealed record SocketIOError;
