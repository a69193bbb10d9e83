namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>A vector that its operations change in place, so that whoever holds it sees it move.</summary>
public interface IVector
{
    float x { get; set; }

    float y { get; set; }

    float z { get; set; }

    AbstractVector Add(AbstractVector v);

    AbstractVector Subtract(AbstractVector v);

    AbstractVector Multiply(float n);

    /// <summary>By 0 it gives the zero vector.</summary>
    AbstractVector Divide(float n);

    float Magnitude();

    /// <summary>A new vector of length 1; a zero vector stays one.</summary>
    AbstractVector Normalize();

    AbstractVector SetZero();

    AbstractVector SetIdentity();
}
