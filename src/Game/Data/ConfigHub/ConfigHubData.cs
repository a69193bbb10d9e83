namespace Quillo.Game.Data.ConfigHub;

/// <summary>An answer of the game server, by module.</summary>
public sealed record ConfigHubData(IReadOnlyDictionary<string, MetaData> MetaData, IReadOnlyDictionary<string, string> JsonData);
