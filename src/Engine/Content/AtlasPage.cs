namespace Quillo.Engine.Content;

/// <summary>
/// The pixels of one atlas page: premultiplied RGBA, the full picture first, then each half-sized level.
/// </summary>
public sealed record AtlasPage(int Width, int Height, IReadOnlyList<byte[]> Levels);
