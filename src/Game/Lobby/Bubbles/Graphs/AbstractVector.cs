/*
 * Gives vectors of two and three dimensions shared operators and comparison. The operators copy
 * the left operand and then call Add, Subtract, Multiply or Divide on the copy, so operands keep
 * their values. ForceDirected calls those methods directly and drops the result, so an
 * implementation must change its own instance.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>
/// What vectors of the plane and of space have in common. The operators make new vectors; between the two kinds they
/// give none.
/// </summary>
public abstract class AbstractVector : IVector
{
    public virtual float x { get; set; }

    public virtual float y { get; set; }

    public virtual float z { get; set; }

    public static AbstractVector? operator +(AbstractVector? a, AbstractVector? b) => AreOneKind(a, b) ? a!.Copy().Add(b!) : null;

    public static AbstractVector? operator -(AbstractVector? a, AbstractVector? b) => AreOneKind(a, b) ? a!.Copy().Subtract(b!) : null;

    public static AbstractVector? operator *(AbstractVector? v, float scale) => v?.Copy().Multiply(scale);

    public static AbstractVector? operator *(float scale, AbstractVector? v) => v * scale;

    public static AbstractVector? operator /(AbstractVector? v, float scale) => v?.Copy().Divide(scale);

    /// <summary>
    /// Compares the numbers exactly, without tolerance. Two nulls are equal; vectors of different
    /// types are not, whatever their numbers.
    /// </summary>
    public static bool operator ==(AbstractVector? a, AbstractVector? b) =>
        ReferenceEquals(a, b) || (AreOneKind(a, b) && a!.x == b!.x && a.y == b.y && a.z == b.z);

    public static bool operator !=(AbstractVector? a, AbstractVector? b) => !(a == b);

    public override bool Equals(object? obj) => this == obj as AbstractVector;

    /// <summary>
    /// Drops the fractions, so equal vectors share a hash and so do close ones: (3.7, 5.2, 0) and
    /// (3.1, 5.9, 0) both give 6.
    /// </summary>
    public override int GetHashCode() => (int)x ^ (int)y ^ (int)z;

    public abstract AbstractVector Add(AbstractVector v);

    public abstract AbstractVector Subtract(AbstractVector v);

    public abstract AbstractVector Multiply(float n);

    public abstract AbstractVector Divide(float n);

    public abstract float Magnitude();

    public abstract AbstractVector Normalize();

    public abstract AbstractVector SetZero();

    public abstract AbstractVector SetIdentity();

    /// <summary>
    /// Must return a separate instance, or the operators would change their left operand.
    /// </summary>
    protected abstract AbstractVector Copy();

    /// <summary>
    /// Wants the exact same type on both sides; a null on either side gives false.
    /// </summary>
    private static bool AreOneKind(AbstractVector? a, AbstractVector? b) => a is not null && a.GetType() == b?.GetType();
}
