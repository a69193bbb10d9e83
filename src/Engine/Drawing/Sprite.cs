using System.Numerics;

namespace Quillo.Engine.Drawing;

/// <summary>
/// A picture in an atlas. Sizes are in canvas units, y upwards from the drawing's lower left corner.
/// </summary>
/// <param name="Name">"Atlas/name".</param>
/// <param name="Page">The texture that holds it.</param>
/// <param name="Size">The whole drawing.</param>
/// <param name="Pivot">The point that is put in place.</param>
/// <param name="Body">The part that has pixels.</param>
/// <param name="Texels">Where that part is on the texture, 0 to 1, downwards.</param>
/// <param name="Slice">The borders that never stretch.</param>
/// <param name="Inset">The margins that hold only shadow or glow; layouts place what lies inside them.</param>
public sealed record Sprite(
    string Name,
    TexturePage Page,
    Vector2 Size,
    Vector2 Pivot,
    Rect Body,
    Rect Texels,
    Borders Slice,
    Borders Inset)
{
    public Vector2 BodySize => new(Size.X - Inset.Left - Inset.Right, Size.Y - Inset.Top - Inset.Bottom);

    /// <summary>The pivot as a part of the visible body, as transforms want it.</summary>
    public Vector2 RelativePivot => (Pivot - new Vector2(Inset.Left, Inset.Bottom)) / BodySize;
}
