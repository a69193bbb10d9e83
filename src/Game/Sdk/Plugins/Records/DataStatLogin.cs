namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>Who has signed in, for the statistics.</summary>
public sealed record DataStatLogin(string UserId);
