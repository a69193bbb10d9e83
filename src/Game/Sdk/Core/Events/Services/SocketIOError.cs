namespace Quillo.Game.Sdk.Core;

/// <summary>The push channel has failed.</summary>
public sealed record SocketIOError;
