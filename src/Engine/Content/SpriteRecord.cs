using System.Numerics;

namespace Quillo.Engine.Content;

/// <summary>
/// One sprite of a packed atlas. Sizes and offsets are in canvas units, the place on the page in pixels.
/// </summary>
/// <param name="Name">The name by which the game asks for it.</param>
/// <param name="Page">The index of the page that holds its pixels.</param>
/// <param name="X">Left edge on the page.</param>
/// <param name="Y">Top edge on the page.</param>
/// <param name="Width">Width on the page.</param>
/// <param name="Height">Height on the page.</param>
/// <param name="Size">The whole drawing, empty borders included.</param>
/// <param name="TrimOffset">From the drawing's left top to the left top of the part that was kept.</param>
/// <param name="TrimSize">Size of the part that was kept.</param>
/// <param name="Pivot">The point that is put in place, from the left top of the drawing.</param>
/// <param name="Slice">The borders that never stretch: left, top, right, bottom, from the edges of the drawing.</param>
/// <param name="Inset">
/// The margins that hold only shadow or glow: left, top, right, bottom. Layout places what lies inside them, so
/// that a button of 232 × 76 looks that large, and its shadow falls outside.
/// </param>
public readonly record struct SpriteRecord(
    string Name,
    int Page,
    int X,
    int Y,
    int Width,
    int Height,
    Vector2 Size,
    Vector2 TrimOffset,
    Vector2 TrimSize,
    Vector2 Pivot,
    Vector4 Slice,
    Vector4 Inset = default)
{
    /// <summary>The size that a player sees: the drawing without its shadow margins.</summary>
    public Vector2 BodySize => new(Size.X - Inset.X - Inset.Z, Size.Y - Inset.Y - Inset.W);
}
