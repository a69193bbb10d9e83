/*
 * Gives tests a content project on disk that they can write to, build and read back. The
 * constructor prepares folders and one emoji, so that a build finds its picture without a
 * download; Write and Delete change the sources, Build runs the atlas step, and ReadSprites and
 * ReadPixel read what it put in Output. Dispose removes the whole folder, the cache included.
 */
using Quillo.ContentBuild.Atlases;
using Quillo.ContentBuild.Building;
using Quillo.Engine.Content;
using SkiaSharp;

namespace Quillo.ContentBuild.Tests.Atlases;

/// <summary>A project of its own in a temporary folder, with a single emoji picture: a red square on nothing.</summary>
public sealed class SmallProject : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("quillo-content-").FullName;
    private readonly ContentFolders _folders;

    public SmallProject()
    {
        // Written before InstallEmoji, which names the package folder by this file's fingerprint.
        Write("content/package-lock.json", "{}");
        _folders = ContentFolders.Find(_root, cache: Path.Combine(_root, "cache"));
        InstallEmoji("1f7e5");
    }

    public string Output => _folders.Output;

    public void Write(string path, string text)
    {
        var file = Path.Combine(_root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void Delete(string folder) => Directory.Delete(Path.Combine(_root, folder), recursive: true);

    public (bool IsSound, string Log) Build()
    {
        using var log = new StringWriter();
        var isSound = new Builder(_folders, [new AtlasStep()], log).Run();
        return (isSound, log.ToString());
    }

    public Dictionary<string, SpriteRecord> ReadSprites(string atlas)
    {
        using var file = File.OpenRead(Path.Combine(Output, atlas));
        return AtlasFile.ReadSprites(file).ToDictionary(sprite => sprite.Name);
    }

    public SKColor ReadPixel(string atlas, SpriteRecord sprite, int x, int y)
    {
        using var file = File.OpenRead(Path.Combine(Output, atlas));
        var page = AtlasFile.ReadPages(file)[sprite.Page];
        // Four bytes a pixel, row by row: for a sprite at (2, 3) on a page 100 wide, pixel (1, 1)
        // starts at ((3 + 1) * 100 + 2 + 1) * 4 = 1612.
        var pixel = page.Levels[0].AsSpan(((sprite.Y + y) * page.Width + sprite.X + x) * 4, 4);
        return new SKColor(pixel[0], pixel[1], pixel[2], pixel[3]);
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);

    /// <summary>Puts a picture where the packages of this project's lock file are kept once they are fetched.</summary>
    private void InstallEmoji(string code)
    {
        var home = Path.Combine(_folders.Cache, "packages", Fingerprint.OfFile(Path.Combine(_root, "content/package-lock.json")));
        var assets = Path.Combine(home, "node_modules/@lobehub/fluent-emoji-3d/assets");
        Directory.CreateDirectory(assets);
        // An empty file beside the packages, closed at once so that an open handle does not keep
        // Dispose from deleting the folder.
        File.Create(Path.Combine(home, "finished")).Dispose();

        using var surface = SKSurface.Create(new SKImageInfo(256, 256));
        surface.Canvas.Clear();
        // The square takes the middle half, 64 to 192 of 256, and leaves clear edges:
        // AtlasBuildTests counts on its lower edge for the pivot.
        surface.Canvas.DrawRect(64, 64, 128, 128, new SKPaint { Color = SKColors.Red });
        using var image = surface.Snapshot();
        using var webp = image.Encode(SKEncodedImageFormat.Webp, 100);
        File.WriteAllBytes(Path.Combine(assets, code + ".webp"), webp.ToArray());
    }
}
