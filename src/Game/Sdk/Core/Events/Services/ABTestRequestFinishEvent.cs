namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The game server was asked for the player's test group.</summary>
public sealed record ABTestRequestFinishEvent(bool Success);
