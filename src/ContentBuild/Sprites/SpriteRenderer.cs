using System.Collections.Concurrent;
using System.Numerics;
using System.Xml.Linq;
using Quillo.ContentBuild.Packages;
using ShimSkiaSharp;
using Svg.Skia;
using SKAlphaType = SkiaSharp.SKAlphaType;
using SKColorType = SkiaSharp.SKColorType;
using SKImageInfo = SkiaSharp.SKImageInfo;
using SKRectI = SkiaSharp.SKRectI;
using SKSurface = SkiaSharp.SKSurface;

namespace Quillo.ContentBuild.Sprites;

/// <summary>Turns drawings into pixels.</summary>
public sealed class SpriteRenderer(PackageFolder packages)
{
    /// <summary>
    /// Fine details come out crisper when a drawing is halved from twice its size. Backdrops and devices have
    /// few, and would take most of the build's time.
    /// </summary>
    private const int LargeArea = 60_000;

    private readonly ArtFonts _fonts = new(packages);

    /// <summary>Emoji pictures as drawings carry them: a link to a file would be followed on a thread of the pool, which all others wait for.</summary>
    private readonly ConcurrentDictionary<string, string> _embedded = new();

    /// <param name="scale">The wanted number of pixels for each canvas unit.</param>
    public RenderedSprite Render(Drawing drawing, float scale)
    {
        // Whole pixels on both sides, or sheets that lie side by side would show a seam.
        var width = Math.Max(1, (int)MathF.Round(drawing.Size.X * scale));
        var height = Math.Max(1, (int)MathF.Round(drawing.Size.Y * scale));
        var exactScale = new Vector2(width, height) / drawing.Size;

        var pixels = width * height < LargeArea
            ? Pictures.Halve(Draw(drawing, 2 * width, 2 * height, 2 * exactScale), 2 * width, 2 * height)
            : Draw(drawing, width, height, exactScale);
        var kept = drawing.Slice == default ? Trim(pixels, width, height) : new SKRectI(0, 0, width, height);
        return new RenderedSprite(kept.Left, kept.Top, kept.Width, kept.Height, exactScale, Pictures.Cut(pixels, width, kept));
    }

    private byte[] Draw(Drawing drawing, int width, int height, Vector2 scale)
    {
        using var svg = new SKSvg();
        svg.Settings.TypefaceProviders!.Insert(0, _fonts);
        svg.FromSvg(ResolveReferences(drawing));
        if (svg.Model is null)
            throw drawing.Broken(drawing.Svg.Root!, "The drawing shows nothing.");

        SmoothImages(svg.Model);
        new TightLayers(svg.SkiaModel).Apply(svg.Model);
        using var picture = svg.SkiaModel.ToSKPicture(svg.Model);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(scale.X, scale.Y);
        surface.Canvas.DrawPicture(picture);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    /// <summary>Replaces the names of emoji pictures by the pictures themselves.</summary>
    private string ResolveReferences(Drawing drawing)
    {
        var svg = new XDocument(drawing.Svg);
        foreach (var (original, copy) in drawing.Svg.Descendants().Zip(svg.Descendants()))
        {
            if (original.Attribute("font-family") is { } font && font.Value != ArtFonts.Family)
                throw drawing.Broken(original, $"There is no font \"{font.Value}\" for drawings, only {ArtFonts.Family}.");
            if (original.Name.LocalName == "image")
                ResolveImage(drawing, original, copy);
        }

        return svg.ToString(SaveOptions.DisableFormatting);
    }

    private void ResolveImage(Drawing drawing, XElement original, XElement copy)
    {
        var link = Drawing.LinkOf(copy) ?? throw drawing.Broken(original, "This image names no picture.");
        if (!link.Value.StartsWith(Drawing.EmojiFolder, StringComparison.Ordinal))
            throw drawing.Broken(original, $"Drawings can take in emoji pictures only, not \"{link.Value}\".");

        var file = packages.FindEmoji(link.Value);
        if (!File.Exists(file))
            throw drawing.Broken(original, $"There is no emoji picture \"{link.Value}\".");
        link.Value = _embedded.GetOrAdd(file, static path => "data:image/webp;base64," + Convert.ToBase64String(File.ReadAllBytes(path)));
    }

    /// <summary>Pictures shrink through halved copies; read straight from the full size, their edges turn jagged.</summary>
    private static void SmoothImages(SKPicture picture)
    {
        var commands = picture.Commands ?? [];
        for (var i = 0; i < commands.Count; i++)
        {
            if (commands[i] is DrawImageCanvasCommand image)
                commands[i] = image with { Sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear) };
            else if (commands[i] is DrawPictureCanvasCommand { Picture: { } inner })
                SmoothImages(inner);
        }
    }

    /// <summary>Keeps an empty pixel round the visible part, so that its edges stay soft however it is turned.</summary>
    private static SKRectI Trim(byte[] pixels, int width, int height)
    {
        var visible = Pictures.FindVisible(pixels, width, height);
        if (visible.IsEmpty)
            return new SKRectI(0, 0, 1, 1);
        return new SKRectI(
            Math.Max(0, visible.Left - 1),
            Math.Max(0, visible.Top - 1),
            Math.Min(width, visible.Right + 1),
            Math.Min(height, visible.Bottom + 1));
    }
}
