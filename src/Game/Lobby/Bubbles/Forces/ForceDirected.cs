/*
 * Simulates a graph as points that are pushed and pulled until their motion dies down. Calculate
 * gathers the forces of one step in each point's acceleration, then moves the points and measures
 * the energy that is left. Points and springs are made on first use and kept by ID, so motion
 * carries over from step to step until Clear. The built-in laws put no force on pinned nodes,
 * which is what keeps them in place.
 */
using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>
/// Nodes push each other away, edges are springs, and what moves slows down. Both laws can be replaced.
/// </summary>
public abstract class ForceDirected<TVector>(IGraph iGraph, float iStiffness, float iRepulsion, float iDamping) : IForceDirected
    where TVector : AbstractVector, new()
{
    private readonly Dictionary<string, Point> _nodePoints = [];
    private readonly Dictionary<string, Spring> _edgeSprings = [];

    /// <summary>Takes the place of the push between two nodes, called for both orders of a pair.</summary>
    public Action<Node, Node, Point, Point>? customApplyCoulombsLaw { get; set; }

    /// <summary>Takes the place of the pull of an edge.</summary>
    public Action<Edge>? customApplyDefaultHookesLaw { get; set; }

    public IGraph graph { get; set; } = iGraph;

    public float Stiffness { get; set; } = iStiffness;

    public float Repulsion { get; set; } = iRepulsion;

    public float Damping { get; set; } = iDamping;

    public float Threadshold { get; set; } = 0.01f;

    /// <summary>
    /// False until the first Calculate, then set anew by each one.
    /// </summary>
    public bool WithinThreashold { get; set; }

    /// <summary>Free nodes are drawn to the middle.</summary>
    public bool AttractToCenter { get; set; }

    /// <summary>
    /// Empties the graph too, not only the points and springs kept for it.
    /// </summary>
    public virtual void Clear()
    {
        _nodePoints.Clear();
        _edgeSprings.Clear();
        graph.Clear();
    }

    public virtual void Calculate(float iTimeStep)
    {
        // All forces are gathered before any point moves, so each is worked out from the places at
        // the start of the step.
        ApplyCoulombsLaw();
        foreach (var edge in graph.edges)
            (customApplyDefaultHookesLaw ?? ApplyDefaultHookesLaw)(edge);
        if (AttractToCenter)
            EachNode(Attract);
        EachNode((_, point) => Move(point, iTimeStep));

        // Sums half the mass times the squared speed. One node of mass 3 at speed 0.2 gives 0.06
        // and has settled under a threshold of 0.1; at speed 0.3 it gives 0.135 and has not.
        var energy = 0f;
        EachNode((_, point) => energy += 0.5f * point.mass * point.velocity.Magnitude() * point.velocity.Magnitude());
        WithinThreashold = energy < Threadshold;
    }

    public virtual void EachEdge(Action<Edge, Spring> del)
    {
        foreach (var edge in graph.edges)
            del(edge, GetSpring(edge));
    }

    public virtual void EachNode(Action<Node, Point> del)
    {
        foreach (var node in graph.nodes)
            del(node, GetPoint(node));
    }

    public virtual NearestPoint Nearest(AbstractVector position)
    {
        var nearest = new NearestPoint();
        EachNode((node, point) =>
        {
            var distance = (point.position - position)!.Magnitude();
            // The distance is null at first and this comparison is then false, so the first node
            // is taken. On a tie the earlier node stays.
            if (nearest.distance <= distance)
                return;
            (nearest.node, nearest.point, nearest.distance) = (node, point, distance);
        });
        return nearest;
    }

    public virtual BoundingBox GetBoundingBox()
    {
        // The box starts around the origin and only grows, so it covers that area even when all
        // points lie elsewhere.
        var lower = (TVector)(new TVector().SetIdentity() * -BoundingBox.defaultBB)!;
        var upper = (TVector)(new TVector().SetIdentity() * BoundingBox.defaultBB)!;
        EachNode((_, point) =>
        {
            (lower.x, upper.x) = (Math.Min(lower.x, point.position.x), Math.Max(upper.x, point.position.x));
            (lower.y, upper.y) = (Math.Min(lower.y, point.position.y), Math.Max(upper.y, point.position.y));
            (lower.z, upper.z) = (Math.Min(lower.z, point.position.z), Math.Max(upper.z, point.position.z));
        });
        // An axis from -2 to 98 gets a margin of 7 and ends up from -9 to 105.
        var margin = (upper - lower)! * BoundingBox.defaultPadding;
        return new BoundingBox { bottomLeftFront = lower - margin, topRightBack = upper + margin };
    }

    public Point GetPoint(Node iNode)
    {
        // A start place that is missing or of another vector type is replaced by a random one.
        // Otherwise that same vector becomes the point's position and is changed by Move.
        if (!_nodePoints.TryGetValue(iNode.ID, out var point))
            _nodePoints[iNode.ID] = point = new Point(iNode.Data.initialPostion as TVector ?? RandomPlace(), new TVector(), new TVector(), iNode);
        return point;
    }

    /// <summary>Of several edges between two nodes, only the first one pulls.</summary>
    public Spring GetSpring(Edge iEdge)
    {
        if (_edgeSprings.TryGetValue(iEdge.ID, out var spring))
            return spring;
        // A further edge between the same nodes gets a spring of stiffness 0, which exerts no
        // force. It is not stored, so SpringBetween goes on finding the one that pulls.
        if (SpringBetween(iEdge.Source, iEdge.Target) is { } same)
            return new Spring(same.point1, same.point2, 0, 0);
        // The points are swapped so that point1 still belongs to this edge's source.
        if (SpringBetween(iEdge.Target, iEdge.Source) is { } opposite)
            return new Spring(opposite.point2, opposite.point1, 0, 0);
        // Stiffness is read here once; a later change does not reach springs that exist.
        return _edgeSprings[iEdge.ID] = new Spring(GetPoint(iEdge.Source), GetPoint(iEdge.Target), iEdge.Data.length, Stiffness);
    }

    protected abstract TVector RandomPlace();

    private static void Push(Point one, Point other, AbstractVector direction, float force)
    {
        if (one.node.Pinned && other.node.Pinned)
            return;
        if (one.node.Pinned)
            other.ApplyForce((direction * -force)!);
        else if (other.node.Pinned)
            one.ApplyForce((direction * force)!);
        else
        {
            // Two free nodes each take twice the force, one beside a pinned node takes it once.
            one.ApplyForce((direction * (force * 2))!);
            other.ApplyForce((direction * (force * -2))!);
        }
    }

    /// <summary>Pushes two nodes apart; one that is pinned stays, and the other feels half of it.</summary>
    internal void Repel(Point one, Point other)
    {
        var way = (one.position - other.position)!;
        // The 0.1 keeps the force finite at distance 0. With a repulsion of 900000, a distance of
        // 80 gives about 11236.
        Push(one, other, way.Normalize(), Repulsion / (way.Magnitude() + 0.1f));
    }

    private void ApplyCoulombsLaw()
    {
        foreach (var one in graph.nodes)
        {
            // Visits both orders of a pair, so a push adds up twice per step, and also pairs a
            // node with itself, which a custom law will see.
            foreach (var other in graph.nodes)
                (customApplyCoulombsLaw ?? ApplyDefaultCoulombsLaw)(one, other, GetPoint(one), GetPoint(other));
        }
    }

    private void ApplyDefaultCoulombsLaw(Node one, Node other, Point onePoint, Point otherPoint)
    {
        if (onePoint != otherPoint)
            Repel(onePoint, otherPoint);
    }

    private void ApplyDefaultHookesLaw(Edge edge)
    {
        var spring = GetSpring(edge);
        var way = (spring.point2.position - spring.point1.position)!;
        // Negative when stretched. With K 10, length 5 and distance 8 it is -30: two free ends are
        // drawn together by 15 each, while a single free end takes the full 30.
        var force = spring.K * (spring.Length - way.Magnitude());
        var (isHeld1, isHeld2) = (spring.point1.node.Pinned, spring.point2.node.Pinned);
        if (!isHeld1)
            spring.point1.ApplyForce((way.Normalize() * (isHeld2 ? -force : force * -0.5f))!);
        if (!isHeld2)
            spring.point2.ApplyForce((way.Normalize() * (isHeld1 ? force : force * 0.5f))!);
    }

    private void Attract(Node node, Point point)
    {
        // The pull grows with the distance from the origin, which is the middle here.
        if (!node.Pinned)
            point.ApplyForce((point.position * (-Stiffness * 0.4f))!);
    }

    private void Move(Point point, float seconds)
    {
        // Damping applies per step, not per second. From rest, an acceleration of 1000 over 0.03
        // seconds with damping 0.2 gives a speed of 6 and a move of 0.18.
        point.velocity.Add((point.acceleration * seconds)!).Multiply(Damping);
        // Forces add up in the acceleration, so it must be emptied or they would act again in the
        // next step.
        point.acceleration.SetZero();
        point.position.Add((point.velocity * seconds)!);
    }

    /// <summary>
    /// Finds a stored spring in this direction only, which is why GetSpring asks twice; null when
    /// no such edge has one yet.
    /// </summary>
    private Spring? SpringBetween(Node source, Node target) => graph.GetEdges(source, target)?
        .Select(edge => _edgeSprings.GetValueOrDefault(edge.ID))
        .FirstOrDefault(spring => spring is not null);
}
