using System.Numerics;

namespace Quillo.Engine.Text.Glyphs;

/// <summary>How an object's units fall on the pixels of the screen.</summary>
/// <param name="Scale">Pixels a unit.</param>
/// <param name="Origin">The screen place of the object's own 0, 0.</param>
/// <param name="Snaps">Whether pictures go on whole pixels: they do on objects that stand upright and still.</param>
internal readonly record struct PixelGrid(float Scale, Vector2 Origin, bool Snaps)
{
    public Vector2 ToPixels(Vector2 place) => Origin + (place * Scale);

    public Vector2 ToUnits(Vector2 pixels) => (pixels - Origin) / Scale;
}
