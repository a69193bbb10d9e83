namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The store is ready.</summary>
public sealed record IAPInitialized;
