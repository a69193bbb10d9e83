namespace Quillo.Game.Sdk.Core;

/// <summary>An ad could not be loaded.</summary>
public sealed record AdsLoadFailEvent;
