/*
 * Returns the picture of a drawing at a scale, from disk if it was rendered before. Render makes a
 * key from all that shapes the picture, FindOrRender tries the file of that name, and only on a
 * miss does the renderer work and the result get written. Memory holds only pictures that are
 * being made, so that threads asking for the same one share the work. A file that cannot be read
 * or written leads to rendering again, not to a failed build.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.IO.Compression;
using System.Numerics;
using System.Xml.Linq;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Packages;
using SkiaSharp;
using Svg.Skia;

namespace Quillo.ContentBuild.Sprites;

/// <summary>
/// Keeps rendered drawings for all working copies on this machine, each under a hash of all that shows in it. Several
/// builds may use it at once. Drawings that another version of the renderer made lie in a folder of their own.
/// </summary>
public sealed class SpriteCache
{
    /// <summary>
    /// Measured from the last write to a version's folder, not from its last use.
    /// </summary>
    private static readonly TimeSpan OldVersionsStay = TimeSpan.FromDays(30);

    /// <summary>Changes with whatever has a say in every picture.</summary>
    private static readonly string Version = Fingerprint.OfText(string.Join(
        ' ',
        Fingerprint.OfCode("Sprites/ArtFonts", "Sprites/Pictures", "Sprites/SpriteRenderer", "Sprites/TightLayers"),
        typeof(SKSvg).Assembly.FullName,
        typeof(SKCanvas).Assembly.FullName));

    private readonly SpriteRenderer _renderer;
    private readonly PackageFolder _packages;
    private readonly string _folder;
    /// <summary>
    /// Each file is hashed once for the life of this cache; a change after that goes unnoticed
    /// until a new one is made.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> _fileHashes = [];

    /// <summary>What is rendered now: atlases that share a drawing wait for one picture.</summary>
    private readonly ConcurrentDictionary<string, Lazy<RenderedSprite>> _current = [];

    public SpriteCache(ContentFolders folders, PackageFolder packages)
    {
        _renderer = new SpriteRenderer(packages);
        _packages = packages;
        _folder = Path.Combine(folders.Cache, "sprites", Version);
    }

    public RenderedSprite Render(Drawing drawing, float scale)
    {
        var key = KeyOf(drawing, scale);
        try
        {
            // GetOrAdd may call its factory on several threads, but only one Lazy is stored, and
            // that renders once while the others wait for its Value. If it throws, those waiting
            // get the same error.
            return _current.GetOrAdd(key, _ => new Lazy<RenderedSprite>(() => FindOrRender(key, drawing, scale))).Value;
        }
        finally
        {
            // Also runs after an error, so a later call can try again. Finished pixels are not
            // kept in memory; the next call reads the file.
            _current.TryRemove(key, out _);
        }
    }

    private RenderedSprite FindOrRender(string key, Drawing drawing, float scale)
    {
        var file = Path.Combine(_folder, key);
        if (TryRead(file) is { } known)
            return known;

        var sprite = _renderer.Render(drawing, scale);
        TryWrite(file, sprite);
        return sprite;
    }

    private string KeyOf(Drawing drawing, float scale)
    {
        // The SVG text holds only the links of emoji pictures, so their contents are hashed as
        // well. Merged drawings need no such care, as they are already part of the text.
        var pictures = drawing.EmojiLinks.Select(link => HashOf(_packages.FindEmoji(link)));
        // Only drawings with text depend on the fonts, so a change to the font list leaves the
        // others cached.
        var letters = drawing.HasText ? HashOf(_packages.FontList) : "";
        // The invariant culture writes a scale of 1.5 alike everywhere; otherwise machines with a
        // decimal comma would get other keys.
        return Fingerprint.OfText(string.Create(
            CultureInfo.InvariantCulture,
            $"{scale} {string.Join(' ', pictures)} {letters} {drawing.Svg.ToString(SaveOptions.DisableFormatting)}"));
    }

    /// <summary>
    /// A missing file does not throw here. For an emoji picture the renderer does so later and can
    /// name the line of the drawing.
    /// </summary>
    private string HashOf(string file) => _fileHashes.GetOrAdd(file, static path => File.Exists(path) ? Fingerprint.OfFile(path) : "");

    private static RenderedSprite? TryRead(string file)
    {
        try
        {
            using var reader = new BinaryReader(new DeflateStream(File.OpenRead(file), CompressionMode.Decompress));
            // The order and types must match those in TryWrite, as the file has no field names.
            var (x, y, width, height) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
            var scale = new Vector2(reader.ReadSingle(), reader.ReadSingle());
            var pixels = new byte[width * height * RenderedSprite.BytesPerPixel];
            // BinaryReader has read no further than the numbers, so the pixels can come straight
            // from its stream. Too few bytes throw an EndOfStreamException, which is an
            // IOException and counts as a miss.
            reader.BaseStream.ReadExactly(pixels);
            return new RenderedSprite(x, y, width, height, scale, pixels);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Others never see half a file, and a full disk costs only time.</summary>
    private void TryWrite(string file, RenderedSprite sprite)
    {
        // The random ending keeps two builds that make the same picture from writing into one
        // file. It lies in the same folder, so the move is a mere renaming.
        var unfinished = $"{file}.{Guid.NewGuid():N}";
        try
        {
            if (!Directory.Exists(_folder))
                MakeFolder();
            // This block must end before the move: disposing the writer flushes the compressed
            // data and closes the file.
            using (var writer = new BinaryWriter(new DeflateStream(File.Create(unfinished), CompressionLevel.Fastest)))
            {
                writer.Write(sprite.X);
                writer.Write(sprite.Y);
                writer.Write(sprite.Width);
                writer.Write(sprite.Height);
                writer.Write(sprite.Scale.X);
                writer.Write(sprite.Scale.Y);
                writer.Write(sprite.Pixels);
            }

            // Another build may have put the same picture there meanwhile; overwriting does no
            // harm, because equal keys stand for equal pictures.
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            File.Delete(unfinished);
        }
    }

    private void MakeFolder()
    {
        // Comes here only while the folder of this version is missing, so old versions are cleared
        // when a new one first writes, not in every build.
        var versions = Directory.CreateDirectory(Path.GetDirectoryName(_folder)!);
        foreach (var old in versions.EnumerateDirectories().Where(old => old.LastWriteTimeUtc < DateTime.UtcNow - OldVersionsStay))
            old.Delete(recursive: true);
        Directory.CreateDirectory(_folder);
    }
}
