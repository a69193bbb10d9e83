using System.Globalization;
using Quillo.ContentBuild.Sprites;

namespace Quillo.ContentBuild.Atlases;

/// <summary>A picture of the emoji set as a sprite of its own.</summary>
/// <param name="Code">Its code points, like "1f354" or "1f469-1f3fc-200d-1f373".</param>
/// <param name="Size">Its width and height. One sixteenth on each side is empty.</param>
/// <param name="Shadow">Whether a soft shadow lies below it.</param>
/// <param name="Foot">Whether it is put in place by the middle of its lowest edge instead of its centre.</param>
/// <param name="Badge">The code points of a second picture that sits small on the lower right of the first.</param>
public sealed record EmojiSprite(string Code, float Size, bool Shadow = false, bool Foot = false, string? Badge = null)
{
    private const float BadgeSize = 0.56f;

    public Drawing ToDrawing(string name, string listFile, int listLine)
    {
        // Layout sees the picture's own size; the shadow falls into the margin.
        var margin = Shadow ? MathF.Ceiling(Size / 10) : 0;
        var full = Size + 2 * margin;
        var badge = Badge is null ? "" : Picture(Badge, margin + Size * (1 - BadgeSize), Size * BadgeSize);
        var svg = string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{full}" height="{full}" data-inset="{margin} {margin} {margin} {margin}">
            {Picture(Code, margin, Size)}{badge}</svg>
            """);
        return Drawing.FromList(name, svg, listFile, listLine);
    }

    private string Picture(string code, float place, float size)
    {
        var image = string.Create(CultureInfo.InvariantCulture, $"""
            <image href="{Drawing.EmojiFolder}{code}.webp" x="{place}" y="{place}" width="{size}" height="{size}"/>
            """);
        if (!Shadow)
            return image;

        return string.Create(CultureInfo.InvariantCulture, $"""
            <filter id="under-{code}" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">
            <feDropShadow dx="0" dy="{size / 20}" stdDeviation="{size / 32}" flood-color="#4A1840" flood-opacity=".4"/></filter>
            <g filter="url(#under-{code})">{image}</g>
            """);
    }
}
