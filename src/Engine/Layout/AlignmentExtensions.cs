using System.Numerics;

namespace Quillo.Engine.Layout;

public static class AlignmentExtensions
{
    /// <summary>The part of the free space that lies left of and below the content.</summary>
    public static Vector2 ToPart(this Alignment alignment) => alignment switch
    {
        Alignment.Left => new Vector2(0, 0.5f),
        Alignment.Right => new Vector2(1, 0.5f),
        Alignment.Top => new Vector2(0.5f, 1),
        Alignment.Bottom => new Vector2(0.5f, 0),
        Alignment.TopLeft => new Vector2(0, 1),
        Alignment.TopRight => new Vector2(1, 1),
        Alignment.BottomLeft => new Vector2(0, 0),
        Alignment.BottomRight => new Vector2(1, 0),
        _ => new Vector2(0.5f),
    };
}
