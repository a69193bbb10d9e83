/*
 * Gives the SVG renderer the typeface for texts in drawings, loading a font file from the package
 * when a weight is first asked for. Another family gets null.
 */
using System.Collections.Concurrent;
using Quillo.ContentBuild.Packages;
using SkiaSharp;
using Svg.Skia.TypefaceProviders;

namespace Quillo.ContentBuild.Sprites;

/// <summary>The font of texts inside drawings.</summary>
public sealed class ArtFonts(PackageFolder packages) : ITypefaceProvider
{
    public const string Family = "Fredoka";

    /// <summary>
    /// Keyed by the weight asked for, not by the file: 350 and 400 are two entries, both from
    /// 400Regular.
    /// </summary>
    private readonly ConcurrentDictionary<int, SKTypeface> _weights = [];

    public SKTypeface? FromFamilyName(string fontFamily, SKFontStyleWeight fontWeight, SKFontStyleWidth fontWidth, SKFontStyleSlant fontStyle) =>
        fontFamily == Family ? _weights.GetOrAdd((int)fontWeight, Load) : null;

    private SKTypeface Load(int weight)
    {
        // Takes the next heavier cut when there is no exact one: 450 gives 500Medium, and whatever
        // exceeds 600 gives 700Bold.
        var name = weight switch
        {
            <= 300 => "300Light",
            <= 400 => "400Regular",
            <= 500 => "500Medium",
            <= 600 => "600SemiBold",
            _ => "700Bold",
        };
        var file = packages.Find("@expo-google-fonts/fredoka", $"{name}/{Family}_{name}.ttf");
        return SKTypeface.FromFile(file) ?? throw new ContentException("This font cannot be read.", file);
    }
}
