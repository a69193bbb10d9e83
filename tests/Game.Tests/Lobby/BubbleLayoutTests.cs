/*
 * Checks the force-driven layout of the lobby's bubbles and the pieces below it: graph, vectors,
 * queue and springs. The bubble tests go through Lay, which runs the simulation and collects the
 * places it tells; the others use the classes directly.
 */
using System.Numerics;
using Quillo.Game.Lobby.Bubbles;
using Quillo.Game.Lobby.Bubbles.Forces;
using Quillo.Game.Lobby.Bubbles.Graphs;

namespace Quillo.Game.Tests.Lobby;

public sealed class BubbleLayoutTests
{
    /// <summary>
    /// Filled in the order in which the layout tells its places. The test framework creates a new
    /// instance for each case, so it starts empty.
    /// </summary>
    private readonly List<(int Id, Vector2 Place)> _places = [];

    /// <summary>All bubbles are 100 wide.</summary>
    [Theory]
    [InlineData(99.95f, 99.95f)]
    [InlineData(50, 100)]
    [InlineData(0, 0)]
    public void Two_bubbles_that_overlap_make_room_for_each_other(float before, float after)
    {
        Lay(new Bubble(1, new Vector2(0, 0)), new Bubble(2, new Vector2(before, 0)));

        Assert.Equal([1, 2], _places.Select(told => told.Id));
        // Both bubbles have to give way equally, so the middle between them may move by 2 at most.
        Assert.Equal(before / 2, (_places[0].Place.X + _places[1].Place.X) / 2, 2f);
        // Bubbles that start 50 apart must end between 99.99 and 120 apart. For two at the very
        // same place no direction leads apart, so 0 to 20 is accepted.
        Assert.InRange(_places[1].Place.X - _places[0].Place.X, after - 0.01f, after + 20);
    }

    [Fact]
    public void A_pinned_bubble_stays_and_each_other_one_is_told_once()
    {
        Bubble[] crowd = [new(1, Vector2.Zero, IsPin: true), .. Enumerable.Range(2, 9).Select(id => new Bubble(id, new Vector2(id * 7, id % 3 * 9)))];
        Lay(crowd);
        // Bubbles 2 to 10 are told once each and in order, while the pinned bubble 1 is not told
        // at all.
        Assert.Equal(Enumerable.Range(2, 9), _places.Select(told => told.Id));
    }

    [Fact]
    public void A_graph_counts_on_joins_and_forgets()
    {
        var graph = new Graph();
        graph.CreateNodes(["a", "b", "b"]);
        // Pairs name nodes by ID, counted from 0. Only 0 and 1 are joined: there is no node 9, and
        // the pair after it makes no edge either.
        graph.CreateEdges([new Pair<string, string>("0", "1"), new Pair<string, string>("0", "9"), new Pair<string, string>("1", "2")]);
        var joined = Assert.Single(graph.edges);
        // Two nodes share this label, and the later one is found.
        Assert.Equal("2", graph.GetNode("b")!.ID);
        Assert.Equal([joined], graph.GetEdges(graph.nodes[1]));

        var other = new Graph();
        other.CreateNode("c");
        other.Merge(graph);
        Assert.Equal((4, 1), (other.nodes.Count, other.edges.Count));
        // The edge is found by its ID alone: the one passed in is new and has other ends, yet the
        // real one goes, from the list of its node too.
        other.RemoveEdge(new Edge(other.edges[0].ID, other.nodes[0], other.nodes[0]));
        Assert.Equal((0, 0), (other.edges.Count, other.GetEdges(other.nodes[1]).Count));
        graph.RemoveNode(graph.nodes[0]);
        Assert.Empty(graph.edges);
        graph.Clear();
        // IDs 0 to 2 were given out before, and Clear does not start the count again.
        Assert.Equal("3", graph.CreateNode("d").ID);
    }

    [Fact]
    public void Vectors_are_divided_from_either_side()
    {
        var way = new FDGVector2(6, 8);
        // The vector is divided by the number whichever side it stands on, so 2 / (6, 8) is (3,
        // 4). Division by zero gives the default vector.
        Assert.Equal((new FDGVector2(3, 4), new FDGVector2()), (2 / way, 0 / way));
        Assert.Equal((2 / way, 10), (way / 2, way.Magnitude()));
    }

    [Fact]
    public void A_queue_gives_out_the_smallest_first()
    {
        var queue = new PriorityQueue<int>();
        foreach (var number in new[] { 5, 1, 3 })
            queue.Enqueue(number);
        // The parts are evaluated from left to right: 1 is taken out first, then 3 is only looked
        // at, so two numbers remain.
        Assert.Equal((1, 3, true, 2), (queue.Dequeue(), queue.Peek(), queue.Contains(5), queue.Count));
    }

    [Fact]
    public void A_spring_brings_its_ends_to_its_length()
    {
        var graph = new Graph();
        var one = graph.CreateNode(new NodeData { initialPostion = new FDGVector2(0, 0) });
        var other = graph.CreateNode(new NodeData { initialPostion = new FDGVector2(9, 0) });
        graph.CreateEdge(one, other, new EdgeData { length = 3 });
        // Without repulsion only the spring acts, and it draws the ends from 9 apart to its length
        // of 3.
        var forces = new ForceDirected2D(graph, iStiffness: 50, iRepulsion: 0, iDamping: 0.5f);
        for (var step = 0; step < 400; step++)
            forces.Calculate(0.05f);
        Assert.True(forces.WithinThreashold);
        Assert.Equal(3, (forces.GetPoint(other).position - forces.GetPoint(one).position)!.Magnitude(), 0.1f);
        // The ends move towards each other without changing sides, so the first node is still the
        // one nearest to a point on the left.
        Assert.Equal(one, forces.Nearest(new FDGVector2(-5, 0)).node);
    }

    private void Lay(params Bubble[] bubbles) => new BubbleFDG().StartSimulatePos(bubbles, (id, place) => _places.Add((id, place)));

    private sealed record Bubble(int Id, Vector2 Place, bool IsPin = false) : IFDGNode
    {
        public float Size => 100;

        public int GetId() => Id;

        public Vector2 GetPosition() => Place;
    }
}
