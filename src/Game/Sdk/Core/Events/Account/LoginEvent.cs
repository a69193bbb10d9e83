namespace Quillo.Game.Sdk.Core;

/// <summary>The player is logged in.</summary>
public sealed record LoginEvent;
