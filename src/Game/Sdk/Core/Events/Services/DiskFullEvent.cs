namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The disk has no room for a file of the game.</summary>
public sealed record DiskFullEvent;
