namespace Quillo.Server.Api.Ranks;

/// <summary>How far somebody has come in a round.</summary>
/// <param name="Name">As others read it.</param>
/// <param name="Score">The best so far.</param>
/// <param name="ReachedAt">In milliseconds since 1970: who was first stands above.</param>
internal sealed record Standing(string Name, long Score, long ReachedAt);
