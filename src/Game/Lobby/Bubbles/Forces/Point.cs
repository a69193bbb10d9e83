/*
 * Holds the moving state of one node, while its mass stays in the node's data. The vectors are
 * changed in place by the simulation, not replaced.
 */
using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>How a node moves.</summary>
public sealed class Point(AbstractVector iPosition, AbstractVector iVelocity, AbstractVector iAcceleration, Node iNode)
{
    public AbstractVector position { get; } = iPosition;

    public AbstractVector velocity { get; } = iVelocity;

    public AbstractVector acceleration { get; } = iAcceleration;

    public Node node { get; } = iNode;

    public float mass
    {
        get => node.Data.mass;
        set => node.Data.mass = value;
    }

    public static bool operator ==(Point? a, Point? b) =>
        ReferenceEquals(a, b) || (a is not null && b is not null && a.position == b.position);

    public static bool operator !=(Point? a, Point? b) => !(a == b);

    /// <summary>Two points are equal when they lie at the same place.</summary>
    public override bool Equals(object? obj) => this == obj as Point;

    /// <summary>
    /// Follows the position, so it can change as the point moves; a point used as a hash key could
    /// then no longer be found.
    /// </summary>
    public override int GetHashCode() => position.GetHashCode();

    /// <summary>
    /// Adds to the forces already gathered in this step: a force of 30 on mass 3 adds 10.
    /// </summary>
    public void ApplyForce(AbstractVector force) => acceleration.Add((force / mass)!);
}
