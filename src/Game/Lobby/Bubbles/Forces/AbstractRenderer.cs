/*
 * Connects a simulation to whatever shows it: Draw advances the forces by one step, clears the old
 * picture, then hands over edges before nodes.
 */
using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>Runs one step of a simulation and tells the place of each edge and node.</summary>
public abstract class AbstractRenderer(IForceDirected iForceDirected) : IRenderer
{
    protected IForceDirected forceDirected { get; } = iForceDirected;

    public abstract void Clear();

    public virtual void Draw(float iTimeStep)
    {
        forceDirected.Calculate(iTimeStep);
        Clear();
        forceDirected.EachEdge((edge, spring) => drawEdge(edge, spring.point1.position, spring.point2.position));
        // The vector passed on is the point's own and moves with later steps, so an override that
        // keeps a place must copy its numbers.
        forceDirected.EachNode((node, point) => drawNode(node, point.position));
    }

    protected abstract void drawEdge(Edge iEdge, AbstractVector iPosition1, AbstractVector iPosition2);

    protected abstract void drawNode(Node iNode, AbstractVector iPosition);
}
