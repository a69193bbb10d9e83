namespace Quillo.Game.Sdk.Core;

/// <summary>The store is ready.</summary>
public sealed record IAPInitialized;
