/*
 * Turns each line into one thin quad in the mesh, after converting its ends from picture points to
 * the graphic's own units.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Game.Home.Rooms;

/// <summary>Draws lines between points of a room's picture, which count from its upper left corner, downwards.</summary>
internal readonly struct OutlinePen(Graphic graphic, QuadMesh mesh, float halfWidth, Color color)
{
    private readonly Sprite _white = graphic.Stage.Assets.Sprite("UICommon/white", nameof(OutlinePen));

    public void Draw(Vector2 from, Vector2 to)
    {
        // A line without length has no direction, and normalizing it would put NaN into the
        // corners.
        if (from == to)
            return;
        var (one, other) = (ToUnits(from), ToUnits(to));
        var along = Vector2.Normalize(other - one);
        // At right angles to the line and applied to both sides, so the line is twice halfWidth
        // thick.
        var aside = new Vector2(-along.Y, along.X) * halfWidth;
        var quad = mesh.Add(_white.Page);
        quad[0] = Corner(one + aside);
        quad[1] = Corner(other + aside);
        quad[2] = Corner(one - aside);
        quad[3] = Corner(other - aside);
    }

    private MeshVertex Corner(Vector2 place) => new(place, _white.Texels.Centre, color);

    /// <summary>
    /// Flips the vertical axis: in a graphic 100 high, a point 30 from the top lies 70 above
    /// Corner.
    /// </summary>
    private Vector2 ToUnits(Vector2 point) =>
        graphic.Transform.Corner + new Vector2(point.X, graphic.Transform.Size.Y - point.Y);
}
