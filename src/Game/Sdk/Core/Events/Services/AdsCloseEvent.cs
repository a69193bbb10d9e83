namespace Quillo.Game.Sdk.Core;

/// <summary>An ad was closed.</summary>
public sealed record AdsCloseEvent;
