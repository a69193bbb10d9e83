namespace Quillo.Game.Sdk.Core;

/// <summary>Where a build finds the game server.</summary>
/// <param name="APIServerURL">Without a slash at the end; empty without a server.</param>
/// <param name="APIServerTimeout">In seconds.</param>
public sealed record ServerSettings(string APIServerURL = "", int APIServerTimeout = 15);
