/*
 * Writes and reads the packed form of an atlas: a magic number, the page sizes, the sprite
 * records, then the pixels of each page. Nothing stores where a page begins, so a reader parses
 * the index and then passes over earlier pages one by one. Reading starts wherever the stream
 * stands, so a caller who uses the same stream again must rewind it first, as Atlas does. Writing
 * and reading must keep the same fields in the same order, since no field is labelled.
 */
using System.Numerics;
using System.Text;

namespace Quillo.Engine.Content;

/// <summary>
/// The packed form of an atlas: the sprite list first, so that a run without a window never touches the pixels.
/// </summary>
public static class AtlasFile
{
    private const uint Magic = 0x344C5441;

    /// <summary>
    /// The pages go out in list order, and SpriteRecord.Page counts in that order, so both lists
    /// must belong together.
    /// </summary>
    public static void Write(Stream target, IReadOnlyList<SpriteRecord> sprites, IReadOnlyList<AtlasPage> pages)
    {
        // The stream stays open because it belongs to the caller; the readers below do likewise.
        using var writer = new BinaryWriter(target, Encoding.UTF8, leaveOpen: true);
        writer.Write(Magic);
        writer.Write(pages.Count);
        foreach (var page in pages)
        {
            writer.Write(page.Width);
            writer.Write(page.Height);
        }

        writer.Write(sprites.Count);
        foreach (var sprite in sprites)
            WriteSprite(writer, sprite);

        foreach (var page in pages)
            WritePage(writer, page);
    }

    public static IReadOnlyList<SpriteRecord> ReadSprites(Stream source) => ReadIndex(source).Sprites;

    public static AtlasIndex ReadIndex(Stream source)
    {
        using var reader = new BinaryReader(source, Encoding.UTF8, leaveOpen: true);
        return ReadIndex(reader);
    }

    /// <summary>
    /// Reading the index gives the page count and also moves the stream to the first page, so it
    /// must come before the loop.
    /// </summary>
    public static IReadOnlyList<AtlasPage> ReadPages(Stream source)
    {
        using var reader = new BinaryReader(source, Encoding.UTF8, leaveOpen: true);
        var pages = new AtlasPage[ReadIndex(reader).PageSizes.Count];
        for (var i = 0; i < pages.Length; i++)
            pages[i] = ReadPage(reader);
        return pages;
    }

    /// <summary>Reads one page and passes over those before it.</summary>
    public static AtlasPage ReadPage(Stream source, int page)
    {
        using var reader = new BinaryReader(source, Encoding.UTF8, leaveOpen: true);
        _ = ReadIndex(reader);
        // For page 2 this passes over pages 0 and 1, which leaves the reader at the width of page
        // 2.
        for (var i = 0; i < page; i++)
            SkipPage(reader);
        return ReadPage(reader);
    }

    private static AtlasIndex ReadIndex(BinaryReader reader)
    {
        // A stream with another beginning is refused here, before any of its counts is used to
        // size an array.
        if (reader.ReadUInt32() != Magic)
            throw new InvalidDataException("This is not an atlas file.");

        var pageSizes = new (int Width, int Height)[reader.ReadInt32()];
        for (var i = 0; i < pageSizes.Length; i++)
            pageSizes[i] = (reader.ReadInt32(), reader.ReadInt32());

        var sprites = new SpriteRecord[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = ReadSprite(reader);
        return new AtlasIndex(sprites, pageSizes);
    }

    private static void WriteSprite(BinaryWriter writer, in SpriteRecord sprite)
    {
        writer.Write(sprite.Name);
        writer.Write(sprite.Page);
        writer.Write(sprite.X);
        writer.Write(sprite.Y);
        writer.Write(sprite.Width);
        writer.Write(sprite.Height);
        WriteVector(writer, sprite.Size);
        WriteVector(writer, sprite.TrimOffset);
        WriteVector(writer, sprite.TrimSize);
        WriteVector(writer, sprite.Pivot);
        WriteVector(writer, sprite.Slice);
        WriteVector(writer, sprite.Inset);
    }

    /// <summary>
    /// C# evaluates arguments from left to right, so their order here is the order of reading and
    /// must match WriteSprite. Swapping two of the same type would compile and mix up the values.
    /// </summary>
    private static SpriteRecord ReadSprite(BinaryReader reader) => new(
        reader.ReadString(),
        reader.ReadInt32(),
        reader.ReadInt32(),
        reader.ReadInt32(),
        reader.ReadInt32(),
        reader.ReadInt32(),
        ReadVector(reader),
        ReadVector(reader),
        ReadVector(reader),
        ReadVector(reader),
        ReadBorders(reader),
        ReadBorders(reader));

    /// <summary>
    /// The size is written again beside the pixels, though the index has it, so ReadPage and
    /// SkipPage need nothing but the reader. Only the full picture is stored.
    /// </summary>
    private static void WritePage(BinaryWriter writer, AtlasPage page)
    {
        writer.Write(page.Width);
        writer.Write(page.Height);
        PackedPixels.Write(writer, page.Levels[0], page.Width * 4);
    }

    private static AtlasPage ReadPage(BinaryReader reader)
    {
        var width = reader.ReadInt32();
        var height = reader.ReadInt32();
        var levels = new byte[AtlasPage.LevelCount][];
        levels[0] = PackedPixels.Read(reader, width * height * 4, width * 4);
        // Each smaller level is made from the one before it, whose size is passed along. A page of
        // 1024 by 512 gives 512 by 256 from the first step and 256 by 128 from the second.
        for (var i = 1; i < levels.Length; i++)
            levels[i] = SmallerLevels.Halve(levels[i - 1], width >> (i - 1), height >> (i - 1));
        return new AtlasPage(width, height, levels);
    }

    /// <summary>
    /// It must consume just as many bytes as ReadPage, or the next page would be read from the
    /// wrong place.
    /// </summary>
    private static void SkipPage(BinaryReader reader)
    {
        var (width, height) = (reader.ReadInt32(), reader.ReadInt32());
        PackedPixels.Skip(reader, width * height * 4, width * 4);
    }

    private static void WriteVector(BinaryWriter writer, Vector2 value)
    {
        writer.Write(value.X);
        writer.Write(value.Y);
    }

    private static void WriteVector(BinaryWriter writer, Vector4 value)
    {
        writer.Write(value.X);
        writer.Write(value.Y);
        writer.Write(value.Z);
        writer.Write(value.W);
    }

    private static Vector2 ReadVector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle());

    private static Vector4 ReadBorders(BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
}
