using System.IO.Compression;
using System.Numerics;
using System.Xml.Linq;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Packages;

namespace Quillo.ContentBuild.Sprites;

/// <summary>
/// Keeps rendered drawings for all working copies on this machine, each under a hash of its text. Drawings that
/// another version of the renderer made lie in a folder of their own.
/// </summary>
public sealed class SpriteCache
{
    private static readonly TimeSpan OldVersionsStay = TimeSpan.FromDays(30);

    private readonly SpriteRenderer _renderer;
    private readonly Lazy<string> _folder;

    public SpriteCache(ContentFolders folders, PackageFolder packages)
    {
        _renderer = new SpriteRenderer(packages);
        _folder = new Lazy<string>(() => Open(
            new DirectoryInfo(Path.Combine(folders.Cache, "sprites")),
            Fingerprint.OfText(Fingerprint.OfCode("Sprites/") + Fingerprint.OfFile(packages.LockFile))));
    }

    public RenderedSprite Render(Drawing drawing, float scale)
    {
        var key = Fingerprint.OfText(FormattableString.Invariant($"{scale} {drawing.Svg.ToString(SaveOptions.DisableFormatting)}"));
        var file = Path.Combine(_folder.Value, key);
        if (File.Exists(file))
            return Read(file);

        var sprite = _renderer.Render(drawing, scale);
        Write(file, sprite);
        return sprite;
    }

    private static string Open(DirectoryInfo versions, string version)
    {
        var folder = Path.Combine(versions.FullName, version);
        if (Directory.Exists(folder))
            return folder;

        versions.Create();
        foreach (var old in versions.EnumerateDirectories().Where(old => old.LastWriteTimeUtc < DateTime.UtcNow - OldVersionsStay))
            old.Delete(recursive: true);
        Directory.CreateDirectory(folder);
        return folder;
    }

    private static RenderedSprite Read(string file)
    {
        using var reader = new BinaryReader(new DeflateStream(File.OpenRead(file), CompressionMode.Decompress));
        var (x, y, width, height) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        var scale = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        var pixels = new byte[width * height * RenderedSprite.BytesPerPixel];
        reader.BaseStream.ReadExactly(pixels);
        return new RenderedSprite(x, y, width, height, scale, pixels);
    }

    private static void Write(string file, RenderedSprite sprite)
    {
        var unfinished = $"{file}.{Guid.NewGuid():N}";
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

        File.Move(unfinished, file, overwrite: true);
    }
}
