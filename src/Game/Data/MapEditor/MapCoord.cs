using System.Globalization;

namespace Quillo.Game.Data.MapEditor;

/// <summary>A point on a restaurant's map.</summary>
public readonly record struct MapCoord(float CoordX, float CoordY)
{
    /// <summary>The point moved by so much.</summary>
    public MapCoord DoOffset(float dx, float dy) => new(CoordX + dx, CoordY + dy);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"x:{CoordX} y:{CoordY}");
}
