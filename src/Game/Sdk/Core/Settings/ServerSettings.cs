namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>Where a build finds its servers. Without an address it talks to the one that runs with the program.</summary>
/// <param name="APIServerURL">The game server, without a slash at the end.</param>
/// <param name="ResServerURL">The resource server, with a slash at the end.</param>
/// <param name="APIServerTimeout">In seconds.</param>
public sealed record ServerSettings(string APIServerURL = "", string ResServerURL = "", int APIServerTimeout = 15);
