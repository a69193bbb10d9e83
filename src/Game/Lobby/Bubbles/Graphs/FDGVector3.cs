/*
 * Does the same work as FDGVector2 with a z that counts. Arithmetic goes through Set, which
 * overwrites this object and returns it, while Normalize works on a Copy so that the vector it is
 * called on keeps its length.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>A vector in space.</summary>
public sealed class FDGVector3 : AbstractVector
{
    public FDGVector3()
    {
    }

    public FDGVector3(float x, float y, float z) => (this.x, this.y, this.z) = (x, y, z);

    public static FDGVector3 Zero() => new();

    public static FDGVector3 Identity() => new(1, 1, 1);

    public static FDGVector3 Random() => new((Util.Random() - 0.5f) * 10, (Util.Random() - 0.5f) * 10, (Util.Random() - 0.5f) * 10);

    /// <summary>
    /// The sums are worked out before Set stores any of them, so a vector can be added to itself; a
    /// plane vector adds 0 to z.
    /// </summary>
    public override AbstractVector Add(AbstractVector v) => Set(x + v.x, y + v.y, z + v.z);

    public override AbstractVector Subtract(AbstractVector v) => Set(x - v.x, y - v.y, z - v.z);

    public override AbstractVector Multiply(float n) => Set(x * n, y * n, z * n);

    public override AbstractVector Divide(float n) => n == 0 ? SetZero() : Set(x / n, y / n, z / n);

    public override float Magnitude() => (float)Math.Sqrt((double)(x * x) + (y * y) + (z * z));

    public override AbstractVector Normalize() => Copy().Divide(Magnitude());

    public override AbstractVector SetZero() => Set(0, 0, 0);

    public override AbstractVector SetIdentity() => Set(1, 1, 1);

    protected override AbstractVector Copy() => new FDGVector3(x, y, z);

    private FDGVector3 Set(float newX, float newY, float newZ)
    {
        (x, y, z) = (newX, newY, newZ);
        return this;
    }
}
