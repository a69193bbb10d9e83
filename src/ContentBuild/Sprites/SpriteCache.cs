using System.IO.Compression;
using System.Numerics;
using System.Xml.Linq;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Packages;

namespace Quillo.ContentBuild.Sprites;

/// <summary>Keeps rendered drawings for all working copies on this machine, each under a hash of what shaped it.</summary>
public sealed class SpriteCache(ContentFolders folders, PackageFolder packages)
{
    private readonly string _folder = Path.Combine(folders.Cache, "sprites");
    private readonly SpriteRenderer _renderer = new(packages);
    private readonly Lazy<string> _tools =
        new(() => Fingerprint.OfCode("Sprites/") + Fingerprint.OfFile(packages.LockFile));

    public RenderedSprite Render(Drawing drawing, float scale)
    {
        var key = Fingerprint.OfText(FormattableString.Invariant($"{_tools.Value} {scale} {drawing.Svg.ToString(SaveOptions.DisableFormatting)}"));
        var file = Path.Combine(_folder, key[..2], key);
        if (File.Exists(file))
            return Read(file);

        var sprite = _renderer.Render(drawing, scale);
        Write(file, sprite);
        return sprite;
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
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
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
