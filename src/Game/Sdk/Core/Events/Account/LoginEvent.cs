namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The player is logged in.</summary>
public sealed record LoginEvent;
