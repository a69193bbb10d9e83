/*
 * Draws closed outlines as rows of thin quads. Add collects areas, and BuildMesh walks the corners
 * of each one, joining the last to the first, and cuts every edge into dashes in AddEdge.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Game.Home.Looks;

/// <summary>A dashed line around areas of its object, as on an architect's drawing.</summary>
public sealed class DashedOutline : Graphic
{
    private const float Dash = 12;
    private const float Gap = 9;
    private const float HalfWidth = 1.8f;

    private readonly List<IReadOnlyList<Vector2>> _areas = [];

    /// <param name="corners">Counted from the object's upper left corner, downwards.</param>
    public void Add(IReadOnlyList<Vector2> corners)
    {
        _areas.Add(corners);
        MarkChanged();
    }

    protected override void BuildMesh(QuadMesh mesh)
    {
        var white = Stage.Assets.Sprite("UICommon/white", nameof(DashedOutline));
        foreach (var corners in _areas)
        {
            for (var i = 0; i < corners.Count; i++)
                AddEdge(mesh, white, ToUnits(corners[i]), ToUnits(corners[(i + 1) % corners.Count]));
        }
    }

    private static void AddEdge(QuadMesh mesh, Sprite white, Vector2 from, Vector2 to)
    {
        // Two equal corners give length 0 and an undefined direction, but the loop below then
        // makes no dash.
        var length = Vector2.Distance(from, to);
        var along = (to - from) / length;
        var aside = new Vector2(-along.Y, along.X) * HalfWidth;
        // Each edge starts with a full dash, and the last is cut at the corner: an edge of 50 has
        // dashes at 0 to 12, 21 to 33 and 42 to 50.
        for (var start = 0f; start < length; start += Dash + Gap)
        {
            var (one, other) = (from + (along * start), from + (along * Math.Min(length, start + Dash)));
            var quad = mesh.Add(white.Page);
            quad[0] = Corner(one + aside);
            quad[1] = Corner(other + aside);
            quad[2] = Corner(one - aside);
            quad[3] = Corner(other - aside);
        }

        MeshVertex Corner(Vector2 place) => new(place, white.Texels.Centre, Color.White);
    }

    /// <summary>
    /// Turns the downward count into an upward one: in an object 100 high, a corner at (10, 20)
    /// lies at (10, 80) from Transform.Corner.
    /// </summary>
    private Vector2 ToUnits(Vector2 corner) =>
        Transform.Corner + new Vector2(corner.X, Transform.Size.Y - corner.Y);
}
