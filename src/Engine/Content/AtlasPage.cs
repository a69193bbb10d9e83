namespace Quillo.Engine.Content;

/// <summary>
/// The pixels of one atlas page: premultiplied RGBA, the full picture first, then each half-sized level.
/// </summary>
public sealed record AtlasPage(int Width, int Height, IReadOnlyList<byte[]> Levels)
{
    /// <summary>A packed page has this many levels. The borders round its sprites are too thin for smaller ones.</summary>
    public const int LevelCount = 3;
}
