using System.Globalization;
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Input;

/// <summary>The area of its object that can be tapped, for things that are no rectangle.</summary>
public sealed class TapShape : Behaviour
{
    private Vector2[] _points = [];
    private string _corners = "";

    /// <summary>"x,y x,y ...", counted from the object's upper left corner, downwards as on a drawing.</summary>
    [Authored]
    public string Corners
    {
        get => _corners;
        set
        {
            _corners = value;
            _points = [.. value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ReadPoint)];
        }
    }

    /// <summary>The corners as numbers.</summary>
    public IReadOnlyList<Vector2> Points => _points;

    public bool Contains(Vector2 world)
    {
        var corner = Transform.Corner + new Vector2(0, Transform.Size.Y);
        return Polygon.Contains(_points, (Transform.ToLocal(world) - corner) * new Vector2(1, -1));
    }

    private static Vector2 ReadPoint(string text)
    {
        var comma = text.IndexOf(',');
        return new Vector2(
            float.Parse(text.AsSpan(0, comma), CultureInfo.InvariantCulture),
            float.Parse(text.AsSpan(comma + 1), CultureInfo.InvariantCulture));
    }
}
