/*
 * Collects closed outlines and turns them into dashes whenever the mesh is built; each Add marks
 * the graphic as changed so that the new area gets drawn.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;

namespace Quillo.Game.Home.Rooms;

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
        var pen = new OutlinePen(this, mesh, HalfWidth, Color);
        foreach (var corners in _areas)
        {
            // The remainder closes the outline: with four corners, the last edge runs from corner
            // 3 back to corner 0.
            for (var i = 0; i < corners.Count; i++)
                AddEdge(pen, corners[i], corners[(i + 1) % corners.Count]);
        }
    }

    private static void AddEdge(OutlinePen pen, Vector2 from, Vector2 to)
    {
        var length = Vector2.Distance(from, to);
        var along = (to - from) / length;
        // Dashes start afresh at each corner, and the last is cut at the edge's end: a length of
        // 50 gives 0–12, 21–33 and 42–50. Two equal corners give length 0, so the loop never uses
        // the invalid direction.
        for (var start = 0f; start < length; start += Dash + Gap)
            pen.Draw(from + (along * start), from + (along * Math.Min(length, start + Dash)));
    }
}
