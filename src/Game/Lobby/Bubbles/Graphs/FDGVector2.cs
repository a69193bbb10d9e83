/*
 * Works out plane vectors for code that knows only AbstractVector. Add, Subtract, Multiply, Divide
 * and the two setters store their result in this object through Set and return it, so calls chain;
 * Normalize, Normal and the / operator leave it alone and give a new one.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>A vector in the plane; its z is always 0.</summary>
public sealed class FDGVector2 : AbstractVector
{
    public FDGVector2()
    {
    }

    public FDGVector2(float x, float y) => (this.x, this.y) = (x, y);

    public override float z
    {
        get => 0;
        set { }
    }

    /// <summary>The same as the vector divided by the number.</summary>
    public static FDGVector2 operator /(float scale, FDGVector2 v) => (FDGVector2)v.Copy().Divide(scale);

    public static FDGVector2 Zero() => new();

    public static FDGVector2 Identity() => new(1, 1);

    /// <summary>
    /// Each part lies between about -5 and 5: a draw of 0.75 gives (0.75 - 0.5) * 10 = 2.5.
    /// </summary>
    public static FDGVector2 Random() => new((Util.Random() - 0.5f) * 10, (Util.Random() - 0.5f) * 10);

    /// <summary>A new vector that stands upright on this one.</summary>
    public FDGVector2 Normal() => new(-y, x);

    public override AbstractVector Add(AbstractVector v) => Set(x + v.x, y + v.y);

    public override AbstractVector Subtract(AbstractVector v) => Set(x - v.x, y - v.y);

    public override AbstractVector Multiply(float n) => Set(x * n, y * n);

    public override AbstractVector Divide(float n) => n == 0 ? SetZero() : Set(x / n, y / n);

    public override float Magnitude() => (float)Math.Sqrt((double)(x * x) + (y * y));

    /// <summary>
    /// (3, 4) has magnitude 5 and gives (0.6, 0.8); a zero vector is divided by 0, which Divide
    /// turns into zero instead of NaN.
    /// </summary>
    public override AbstractVector Normalize() => Copy().Divide(Magnitude());

    public override AbstractVector SetZero() => Set(0, 0);

    public override AbstractVector SetIdentity() => Set(1, 1);

    protected override AbstractVector Copy() => new FDGVector2(x, y);

    private FDGVector2 Set(float newX, float newY)
    {
        (x, y) = (newX, newY);
        return this;
    }
}
