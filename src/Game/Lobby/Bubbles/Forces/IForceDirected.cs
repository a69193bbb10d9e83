using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>Moves the nodes of a graph by forces until they have settled.</summary>
public interface IForceDirected
{
    IGraph graph { get; }

    float Stiffness { get; }

    float Repulsion { get; }

    float Damping { get; }

    /// <summary>The energy below which the nodes count as settled.</summary>
    float Threadshold { get; set; }

    /// <summary>They had settled after the last step.</summary>
    bool WithinThreashold { get; }

    void Clear();

    /// <summary>One step of that many seconds.</summary>
    void Calculate(float iTimeStep);

    void EachEdge(Action<Edge, Spring> del);

    void EachNode(Action<Node, Point> del);

    NearestPoint Nearest(AbstractVector position);

    BoundingBox GetBoundingBox();
}
