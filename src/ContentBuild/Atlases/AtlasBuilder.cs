/*
 * Renders the drawings and emoji of an atlas in parallel, packs the pictures onto pages by their
 * sizes, paints them there and writes the pages together with a record for each sprite. A drawing
 * with a content problem is reported to the job's output and dropped, while the others go on.
 * After rendering, one index ties a sprite to its place and its record, so the three lists must
 * keep the same order.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Sprites;
using Quillo.Engine.Content;

namespace Quillo.ContentBuild.Atlases;

/// <summary>Makes one atlas. Drawings that are broken are reported and left out.</summary>
public sealed class AtlasBuilder(SpriteCache cache, JobOutput output)
{
    /// <summary>Changes with all code that has a say in an atlas.</summary>
    public static readonly string Code = Fingerprint.OfCode(
        "Atlases/",
        "Sprites/",
        "../Engine/Content/AtlasFile",
        "../Engine/Content/AtlasPage",
        "../Engine/Content/PackedPixels",
        "../Engine/Content/Skyline",
        "../Engine/Content/SpriteRecord");

    public void Build(AtlasSource source, string path)
    {
        var sprites = Render(source);
        var places = PagePacker.Pack([.. sprites.Select(sprite => (sprite.Picture.Width, sprite.Picture.Height))], out var pageSizes);

        var pages = new PagePainter[pageSizes.Count];
        for (var i = 0; i < pages.Length; i++)
            pages[i] = new PagePainter(pageSizes[i].Width, pageSizes[i].Height);

        var records = new SpriteRecord[sprites.Count];
        for (var i = 0; i < records.Length; i++)
        {
            pages[places[i].Page].Paint(sprites[i].Picture, places[i].X, places[i].Y);
            records[i] = Describe(sprites[i], places[i]);
        }

        using var file = output.Create(path);
        // Pages are finished in parallel but must stay in order, because the records refer to them
        // by index.
        AtlasFile.Write(file, records, [.. pages.AsParallel().AsOrdered().Select(page => page.Finish())]);
    }

    private List<PaintedSprite> Render(AtlasSource source)
    {
        // Names that differ only in case count as the same sprite, so "Star" and "star" clash.
        var sprites = new ConcurrentDictionary<string, PaintedSprite>(StringComparer.OrdinalIgnoreCase);
        var scale = source.Options.Scale;
        var followed = source.Files.ToHashSet();
        // File length serves as the estimate of the work. Loading happens inside the function, not
        // here, so that a broken file fails within the loop's try block.
        var drawings = source.Drawings
            .OrderByDescending(file => new FileInfo(file).Length)
            .Select(file => new Func<PaintedSprite>(() => Render(Load(file, followed), scale, foot: false)));
        // Emoji come from the options in atlas.json, so where there are entries, there is a list
        // file.
        var emoji = source.Options.Emoji.Select(entry => new Func<PaintedSprite>(() => RenderEmoji(entry.Key, entry.Value, source.ListFile!, scale)));

        // The slowest come first, and each core takes one at a time, so that all end together.
        Parallel.ForEach(Partitioner.Create(drawings.Concat(emoji), EnumerablePartitionerOptions.NoBuffering), render =>
        {
            try
            {
                var sprite = render();
                // The sprite that finishes first stays; the second one is reported below like any
                // other problem.
                if (!sprites.TryAdd(sprite.Drawing.Name, sprite))
                    throw new ContentException($"The atlas has two sprites \"{sprite.Drawing.Name}\".", sprite.Drawing.File);
            }
            catch (ContentException exception)
            {
                // Only content problems are survivable. Other exceptions leave the loop and end
                // the build of this atlas.
                output.Report(exception.Problem);
            }
            finally
            {
                // Failures count too, so the total reaches the number of pictures that the job
                // announced.
                output.CountPicture();
            }
        });
        // Threads finish in varying order; sorting by name gives packing and file the same order
        // each time.
        return [.. sprites.Values.OrderBy(sprite => sprite.Drawing.Name, StringComparer.Ordinal)];
    }

    private Drawing Load(string file, HashSet<string> followed)
    {
        var drawing = Drawing.Load(file);
        // A part that is not among the job's inputs could change without a new build. The drawing
        // is still used, but the problem is reported.
        foreach (var part in drawing.Parts.Where(part => !followed.Contains(part)))
        {
            var link = Path.GetRelativePath(Path.GetDirectoryName(file)!, part).Replace('\\', '/');
            output.Report(new Problem($"The atlas does not follow changes of \"{link}\": name it under \"parts\" in its atlas.json.", file));
        }

        return drawing;
    }

    private PaintedSprite RenderEmoji(string name, EmojiSprite emoji, string listFile, float scale)
    {
        // Finds the first line with the quoted name, so that problems can point to it. Lines count
        // from 1; a name that is not found gives -1 + 1 = 0.
        var line = Array.FindIndex(File.ReadAllLines(listFile), text => text.Contains($"\"{name}\"", StringComparison.Ordinal)) + 1;
        return Render(emoji.ToDrawing(name, listFile, line), scale, emoji.Foot);
    }

    private PaintedSprite Render(Drawing drawing, float scale, bool foot)
    {
        var picture = cache.Render(drawing, scale);
        if (picture.Width > PagePacker.LargestSprite || picture.Height > PagePacker.LargestSprite)
            throw new ContentException($"The drawing is too large for a page: {picture.Width} × {picture.Height} pixels.", drawing.File);
        return new PaintedSprite(drawing, picture, foot);
    }

    private static SpriteRecord Describe(PaintedSprite sprite, PagePlace place)
    {
        // Place and picture size stay in pixels, while offset and trimmed size are divided by the
        // scale to get canvas units: at 1.44, a width of 144 pixels becomes 100 units.
        var (drawing, picture, _) = sprite;
        return new SpriteRecord(
            drawing.Name,
            place.Page,
            place.X,
            place.Y,
            picture.Width,
            picture.Height,
            drawing.Size,
            new Vector2(picture.X, picture.Y) / picture.Scale,
            new Vector2(picture.Width, picture.Height) / picture.Scale,
            sprite.FindPivot(),
            drawing.Slice,
            drawing.Inset);
    }
}
