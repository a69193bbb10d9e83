using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Gallery.Puzzles;

/// <summary>Big pictures are cut into four columns and three rows.</summary>
public static class PuzzlePicture
{
    public const int Columns = 4;
    public const int Rows = 3;

    /// <summary>How high the middle of a piece lies above the foot of other cards' pictures.</summary>
    private const float MiddleAboveFoot = 82;

    /// <summary>A piece as it shows on its card.</summary>
    /// <param name="whole">The big picture.</param>
    /// <param name="piece">Counted from 0, row by row.</param>
    public static Sprite Cut(Sprite whole, int piece)
    {
        var part = Vector2.One / new Vector2(Columns, Rows);
        var place = new Vector2(piece % Columns, piece / Columns) * part;
        var size = whole.Size * part;
        var texels = Rect.FromSize(whole.Texels.Min + (place * whole.Texels.Size), part * whole.Texels.Size);
        var pivot = (size / 2) - new Vector2(0, MiddleAboveFoot);
        return new Sprite($"{whole.Name}-{piece + 1}", whole.Page, size, pivot, Rect.FromSize(Vector2.Zero, size), texels, default, default);
    }
}
