namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>An ad was closed.</summary>
public sealed record AdsCloseEvent;
