namespace Quillo.Server.Api;

/// <summary>Who asks, and when.</summary>
/// <param name="PlayerId">0 for a request that needs no login.</param>
/// <param name="Now">Milliseconds since 1970.</param>
/// <param name="Language">The game's code for the one that the player reads; empty when it is not known.</param>
internal readonly record struct ApiCall(long PlayerId, long Now, string Language);
