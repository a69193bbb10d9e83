/*
 * Draws the first part of a closed line through a list of corners. Show keeps the corners and the
 * part and marks the graphic as changed; BuildMesh then spends that part of the whole length side
 * by side.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;

namespace Quillo.Game.Home.Rooms;

/// <summary>A bright line that runs once around an area.</summary>
public sealed class RunningOutline : Graphic
{
    private const float HalfWidth = 4;

    private IReadOnlyList<Vector2> _corners = [];
    private float _part;

    /// <summary>Shows the line up to a part of its way, 0 to 1.</summary>
    public void Show(IReadOnlyList<Vector2> corners, float part)
    {
        (_corners, _part) = (corners, part);
        MarkChanged();
    }

    protected override void BuildMesh(QuadMesh mesh)
    {
        var pen = new OutlinePen(this, mesh, HalfWidth, Color);
        var left = _part * Enumerable.Range(0, _corners.Count).Sum(i => Vector2.Distance(_corners[i], Next(i)));
        for (var i = 0; i < _corners.Count && left > 0; i++)
        {
            // A 10 by 10 square with a part of 0.6 starts with 24 left: two whole sides, then 0.4
            // of the third.
            var length = Vector2.Distance(_corners[i], Next(i));
            pen.Draw(_corners[i], Vector2.Lerp(_corners[i], Next(i), Math.Min(1, left / length)));
            left -= length;
        }
    }

    /// <summary>
    /// The last corner leads back to the first.
    /// </summary>
    private Vector2 Next(int corner) => _corners[(corner + 1) % _corners.Count];
}
