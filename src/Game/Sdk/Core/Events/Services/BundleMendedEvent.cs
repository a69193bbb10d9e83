namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>A damaged bundle has been replaced by a good one. What was made from it before is still broken.</summary>
/// <param name="Name">Its name in the bundle folder.</param>
public sealed record BundleMendedEvent(string Name);
