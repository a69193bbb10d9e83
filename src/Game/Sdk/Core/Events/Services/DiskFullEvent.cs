namespace Quillo.Game.Sdk.Core;

/// <summary>The disk has no room for a file of the game.</summary>
public sealed record DiskFullEvent;
