using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Home.Rooms;

/// <summary>A sheet or a box in the dirt of a room. It flies off whole when the broom comes by.</summary>
/// <param name="corners">Its outline in pixels of the room's picture, counted from the upper left corner.</param>
internal sealed class LooseThing(Vector2[] corners)
{
    private const float FlightSeconds = 0.7f;
    private const float Lift = 520;
    private const float Drift = 170;
    private const float Turn = 0.7f;

    /// <summary>So far around it, the dirt goes with it.</summary>
    private const float Reach = 1.12f;

    private float _way;

    public IReadOnlyList<Vector2> Corners => corners;

    public Vector2 Middle { get; } = corners.Aggregate(Vector2.Add) / corners.Length;

    public bool HasLeft { get; private set; }

    public bool IsFlying => HasLeft && _way < 1;

    /// <summary>How much of it is seen.</summary>
    public float Alpha => Math.Clamp((1 - _way) * 3, 0, 1);

    public void Leave() => HasLeft = true;

    public void Fly(float seconds) => _way = Math.Min(1, _way + (seconds / FlightSeconds));

    /// <summary>Where a point of it is now: it rises, drifts to its side of the room and turns.</summary>
    public Vector2 Move(Vector2 point, float roomWidth)
    {
        var side = Middle.X < roomWidth / 2 ? -1 : 1;
        var turned = Vector2.Transform(point - Middle, Matrix3x2.CreateRotation(side * Turn * _way));
        return Middle + turned + (new Vector2(side * Drift, -Lift * _way) * _way);
    }

    /// <summary>Whether it has lain on a point.</summary>
    public bool Covered(Vector2 point) => Polygon.Contains(corners, Middle + ((point - Middle) / Reach));
}
