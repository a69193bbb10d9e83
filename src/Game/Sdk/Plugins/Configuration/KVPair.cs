namespace Quillo.Game.Sdk.Plugins.Configuration;

/// <summary>A name with what belongs to it: an ad with what it earns at least, or an event with its token.</summary>
public sealed record KVPair(string Key, string Value);
