/*
 * Finds a built atlas by name, reads its sprite records and pages, and writes a single PNG with
 * the sprites in rows, each above its name and with guide lines for pivot and slices. Layout comes
 * first and needs the font, because names can be wider than pictures; only then is the height of
 * the sheet known and the surface made. An instance lives for one sheet and owns the font and
 * paints.
 */
using Quillo.ContentBuild.Packages;
using Quillo.ContentBuild.Sprites;
using Quillo.Engine.Content;
using SkiaSharp;

namespace Quillo.ContentBuild.Atlases;

/// <summary>Draws all sprites of a built atlas with their names, so that people can look at them.</summary>
public sealed class ContactSheet : IDisposable
{
    private const int SheetWidth = 2000;
    /// <summary>
    /// The longer side of a sprite on the sheet, in pixels; larger ones are scaled down.
    /// </summary>
    private const int LargestSide = 640;
    private const int Gap = 16;
    private const int LabelHeight = 22;

    private readonly SKFont _font;
    private readonly SKPaint _ink = new() { Color = new SKColor(0x54, 0x26, 0x4C), IsAntialias = true };
    private readonly SKPaint _guide = new() { Color = new SKColor(0x2C, 0x7D, 0xDB, 0xB0) };

    private ContactSheet(ContentFolders folders)
    {
        var fonts = new ArtFonts(new PackageFolder(folders));
        var typeface = fonts.FromFamilyName(ArtFonts.Family, SKFontStyleWeight.Medium, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        _font = new SKFont(typeface, 15);
    }

    /// <param name="atlas">The name of the atlas, without its group.</param>
    public static void Draw(ContentFolders folders, string atlas, string pictureFile)
    {
        var assets = new FolderAssets(folders.Output);
        // The group is not compared, so among atlases of the same name in different groups the
        // first one listed is drawn.
        var path = assets.List("SpriteAtlas").FirstOrDefault(file => Path.GetFileNameWithoutExtension(file).Equals(atlas, StringComparison.OrdinalIgnoreCase))
            ?? throw new ContentException($"There is no built atlas \"{atlas}\" in {folders.Output}.");
        // Sprites and pages are read separately, each from a stream of its own that starts at the
        // beginning of the file.
        using var spriteFile = assets.Open(path)!;
        using var pageFile = assets.Open(path)!;
        using var sheet = new ContactSheet(folders);
        sheet.Draw(AtlasFile.ReadSprites(spriteFile), AtlasFile.ReadPages(pageFile), pictureFile);
    }

    public void Dispose()
    {
        _font.Dispose();
        _ink.Dispose();
        _guide.Dispose();
    }

    private void Draw(IReadOnlyList<SpriteRecord> sprites, IReadOnlyList<AtlasPage> pages, string pictureFile)
    {
        // Level 0 is the one that matches the page's full width and height, which the sprite
        // positions refer to.
        var pictures = pages.Select(page => SKImage.FromPixelCopy(
            new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul), page.Levels[0])).ToList();
        var places = Arrange(sprites, out var height);
        using var surface = SKSurface.Create(new SKImageInfo(SheetWidth, height));
        surface.Canvas.Clear(new SKColor(0xD9, 0xC8, 0xBC));
        for (var i = 0; i < sprites.Count; i++)
            DrawSprite(surface.Canvas, sprites[i], pictures[sprites[i].Page], places[i]);

        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(pictureFile);
        png.SaveTo(file);
    }

    private SKRect[] Arrange(IReadOnlyList<SpriteRecord> sprites, out int height)
    {
        var places = new SKRect[sprites.Count];
        var (x, y, rowHeight) = (Gap, Gap, 0f);
        for (var i = 0; i < places.Length; i++)
        {
            // Sprites shrink but never grow: 1280 × 320 is halved to 640 × 160, while 100 × 50
            // stays as it is.
            var scale = Math.Min(1, LargestSide / (float)Math.Max(sprites[i].Width, sprites[i].Height));
            var size = new SKSize(sprites[i].Width * scale, sprites[i].Height * scale);
            // The wider of picture and name sets the space, so that neighbouring names do not
            // overlap.
            var room = (int)Math.Max(size.Width, _font.MeasureText(sprites[i].Name)) + Gap;
            // Starts a new row below the tallest picture of this one and its label: from y = 16
            // with a height of 100, the next row begins at 16 + 100 + 22 + 16 = 154.
            if (x + room > SheetWidth)
                (x, y, rowHeight) = (Gap, y + (int)rowHeight + LabelHeight + Gap, 0);

            places[i] = SKRect.Create(x, y, size.Width, size.Height);
            x += room;
            rowHeight = Math.Max(rowHeight, size.Height);
        }

        // Adds the last row, which no wrap has closed. Without sprites the sheet is still 54
        // pixels high.
        height = y + (int)rowHeight + LabelHeight + Gap;
        return places;
    }

    private void DrawSprite(SKCanvas canvas, SpriteRecord sprite, SKImage page, SKRect place)
    {
        var source = SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height);
        canvas.DrawImage(page, source, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.DrawText(sprite.Name, place.Left, place.Bottom + 16, SKTextAlign.Left, _font, _ink);

        // Sheet pixels for each canvas unit, with any shrinking included: 144 pixels for a trimmed
        // width of 100 units give 1.44.
        var unit = place.Width / sprite.TrimSize.X;
        // The pivot is measured from the untrimmed canvas, so the trimmed margin comes off first.
        // A pivot at 50 with an offset of 10 lies 40 units from the left edge, or 57.6 pixels at
        // 1.44.
        var pivot = new SKPoint(
            place.Left + (sprite.Pivot.X - sprite.TrimOffset.X) * unit,
            place.Top + (sprite.Pivot.Y - sprite.TrimOffset.Y) * unit);
        // Two bars of 8 × 1 pixels form a cross centred on the pivot.
        canvas.DrawRect(pivot.X - 4, pivot.Y - 0.5f, 8, 1, _guide);
        canvas.DrawRect(pivot.X - 0.5f, pivot.Y - 4, 1, 8, _guide);
        // A slice of zeros means there are no borders to show.
        if (sprite.Slice == default)
            return;

        // X and Z are distances inward from the left and right edges, Y and W from the top and
        // bottom.
        foreach (var x in (float[])[place.Left + sprite.Slice.X * unit, place.Right - sprite.Slice.Z * unit])
            canvas.DrawRect(x, place.Top, 1, place.Height, _guide);
        foreach (var y in (float[])[place.Top + sprite.Slice.Y * unit, place.Bottom - sprite.Slice.W * unit])
            canvas.DrawRect(place.Left, y, place.Width, 1, _guide);
    }
}
