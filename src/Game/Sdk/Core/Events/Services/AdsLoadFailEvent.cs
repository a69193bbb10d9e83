namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>An ad could not be loaded.</summary>
public sealed record AdsLoadFailEvent;
