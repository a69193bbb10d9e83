using System.Numerics;

namespace Quillo.Engine.Objects;

internal static class MatrixExtensions
{
    public static float ScaleX(this in Matrix3x2 matrix) => new Vector2(matrix.M11, matrix.M12).Length();

    public static float ScaleY(this in Matrix3x2 matrix) => new Vector2(matrix.M21, matrix.M22).Length();

    /// <summary>The turn of the upward axis, which a mirrored object keeps.</summary>
    public static float Degrees(this in Matrix3x2 matrix) => MathF.Atan2(-matrix.M21, matrix.M22) * (180 / MathF.PI);
}
