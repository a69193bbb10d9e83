namespace Quillo.Engine.Content;

/// <summary>What an atlas holds, without its pixels.</summary>
public sealed record AtlasIndex(
    IReadOnlyList<SpriteRecord> Sprites,
    IReadOnlyList<(int Width, int Height)> PageSizes);
