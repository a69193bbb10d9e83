namespace Quillo.Game.Sdk.Assets;

/// <summary>A bundle as the settings know it.</summary>
/// <param name="Path">The folder that it was made from.</param>
/// <param name="InInitialPacket">It ships with the program; the others are downloaded when they are needed.</param>
public sealed record BundleState(string Path, bool InInitialPacket);
