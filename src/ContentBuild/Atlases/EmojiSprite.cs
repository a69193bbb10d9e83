using System.Globalization;
using Quillo.ContentBuild.Sprites;

namespace Quillo.ContentBuild.Atlases;

/// <summary>A picture of the emoji set as a sprite of its own.</summary>
/// <param name="Code">Its code points, like "1f354" or "1f469-1f3fc-200d-1f373".</param>
/// <param name="Size">Its width and height. One sixteenth on each side is empty.</param>
/// <param name="Shadow">Whether a soft shadow lies below it.</param>
/// <param name="Foot">Whether it is put in place by the middle of its lowest edge instead of its centre.</param>
public sealed record EmojiSprite(string Code, float Size, bool Shadow = false, bool Foot = false)
{
    /// <summary>Room for the shadow, outside of the size that layout sees.</summary>
    private const float ShadowMargin = 8;

    public Drawing ToDrawing(string name, string listFile, int listLine)
    {
        var margin = Shadow ? ShadowMargin : 0;
        var full = Size + 2 * margin;
        var filter = Shadow
            ? """
              <filter id="shadow" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">
              <feDropShadow dx="0" dy="3" stdDeviation="2" flood-color="#4A1840" flood-opacity=".4"/></filter>
              """
            : "";
        var svg = string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{full}" height="{full}" data-inset="{margin} {margin} {margin} {margin}">
            {filter}<g{(Shadow ? " filter=\"url(#shadow)\"" : "")}>
            <image href="{Drawing.EmojiFolder}{Code}.webp" x="{margin}" y="{margin}" width="{Size}" height="{Size}"/></g></svg>
            """);
        return Drawing.FromList(name, svg, listFile, listLine);
    }
}
