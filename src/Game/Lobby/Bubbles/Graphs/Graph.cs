/*
 * Keeps a graph in forms that must change together: the two public lists, an id lookup for nodes,
 * and an index of edges by source id and then target id. The Create methods take ids from counters
 * and end in AddNode or AddEdge, and removing a node ends in RemoveEdge for its edges. Those
 * methods update the lookups and then call Notify, so change the graph through them and not
 * through the lists. Clear empties everything without telling the listeners.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>Nodes and edges with an index of who is joined to whom.</summary>
public sealed class Graph : IGraph
{
    private readonly Dictionary<string, Node> _nodeSet = [];
    /// <summary>
    /// Source id, then target id, then the edges between them; RemoveEdge drops emptied levels, so
    /// a pair without edges has no entry.
    /// </summary>
    private readonly OrderedDictionary<string, OrderedDictionary<string, List<Edge>>> _adjacencySet = [];
    private readonly List<IGraphEventListener> _eventListeners = [];
    private int _nextNodeId;
    private int _nextEdgeId;

    public List<Node> nodes { get; set; } = [];

    public List<Edge> edges { get; set; } = [];

    public void Clear()
    {
        nodes.Clear();
        edges.Clear();
        _adjacencySet.Clear();
        _nodeSet.Clear();
        _eventListeners.Clear();
    }

    public Node AddNode(Node iNode)
    {
        if (!_nodeSet.ContainsKey(iNode.ID))
            nodes.Add(iNode);
        // The lookup takes the newest node of an id while the list keeps the first, so edges made
        // by id attach to the newest.
        _nodeSet[iNode.ID] = iNode;
        Notify();
        return iNode;
    }

    public Edge AddEdge(Edge iEdge)
    {
        if (!edges.Contains(iEdge))
            edges.Add(iEdge);
        if (!_adjacencySet.TryGetValue(iEdge.Source.ID, out var targets))
            _adjacencySet[iEdge.Source.ID] = targets = [];
        if (!targets.TryGetValue(iEdge.Target.ID, out var list))
            targets[iEdge.Target.ID] = list = [];
        if (!list.Contains(iEdge))
            list.Add(iEdge);
        Notify();
        return iEdge;
    }

    public void CreateNodes(IEnumerable<NodeData> iDataList)
    {
        foreach (var data in iDataList)
            CreateNode(data);
    }

    public void CreateNodes(IEnumerable<string> iNameList)
    {
        foreach (var name in iNameList)
            CreateNode(name);
    }

    public void CreateEdges(IEnumerable<Triple<string, string, EdgeData>> iDataList)
    {
        foreach (var data in iDataList)
        {
            if (CreateEdge(data.first ?? "", data.second ?? "", data.third) is null)
                return;
        }
    }

    public void CreateEdges(IEnumerable<Pair<string, string>> iDataList)
    {
        foreach (var data in iDataList)
        {
            if (CreateEdge(data.first ?? "", data.second ?? "") is null)
                return;
        }
    }

    /// <summary>
    /// The Node constructor copies label and mass but shares the position vector, and does not take
    /// over origID.
    /// </summary>
    public Node CreateNode(NodeData iData) => AddNode(new Node($"{_nextNodeId++}", iData));

    public Node CreateNode(string iLabel) => CreateNode(new NodeData { label = iLabel });

    /// <summary>
    /// The counter moves only when both nodes exist, so a failed call uses up no id.
    /// </summary>
    public Edge? CreateEdge(Node? iSource, Node? iTarget, EdgeData? iData = null) =>
        iSource is null || iTarget is null ? null : AddEdge(new Edge($"{_nextEdgeId++}", iSource, iTarget, iData));

    public Edge? CreateEdge(string iSource, string iTarget, EdgeData? iData = null) =>
        CreateEdge(_nodeSet.GetValueOrDefault(iSource), _nodeSet.GetValueOrDefault(iTarget), iData);

    /// <summary>
    /// This is the index's own list, not a copy, and covers one direction only: an edge from A to B
    /// is not found for B and A.
    /// </summary>
    public List<Edge>? GetEdges(Node iNode1, Node iNode2) =>
        _adjacencySet.TryGetValue(iNode1.ID, out var targets) && targets.TryGetValue(iNode2.ID, out var list) ? list : null;

    /// <summary>All edges that leave a node, and behind them those that enter it.</summary>
    public List<Edge> GetEdges(Node iNode)
    {
        var found = new List<Edge>();
        if (_adjacencySet.TryGetValue(iNode.ID, out var targets))
            found.AddRange(targets.Values.SelectMany(list => list));
        foreach (var (source, others) in _adjacencySet)
        {
            // An edge from the node to itself was found in the first pass; skipping the node's own
            // entry keeps it from appearing twice.
            if (source != iNode.ID && others.TryGetValue(iNode.ID, out var entering))
                found.AddRange(entering);
        }

        return found;
    }

    /// <summary>The last node with a label.</summary>
    public Node? GetNode(string label) => nodes.FindLast(node => node.Data.label == label);

    /// <summary>The last edge with a label.</summary>
    public Edge? GetEdge(string label) => edges.FindLast(edge => edge.Data.label == label);

    public void RemoveNode(Node iNode)
    {
        _nodeSet.Remove(iNode.ID);
        nodes.Remove(iNode);
        DetachNode(iNode);
    }

    public void DetachNode(Node iNode)
    {
        // FindAll makes a separate list, so RemoveEdge can shrink edges meanwhile. Listeners hear
        // of each edge and once more at the end: three edges give four calls.
        foreach (var edge in edges.FindAll(edge => edge.Source == iNode || edge.Target == iNode))
            RemoveEdge(edge);
        Notify();
    }

    public void RemoveEdge(Edge iEdge)
    {
        edges.Remove(iEdge);

        // One with the same id may join other nodes.
        foreach (var (source, targets) in _adjacencySet.ToArray())
        {
            foreach (var (target, list) in targets.ToArray())
            {
                if (list.Remove(iEdge) && list.Count == 0)
                    targets.Remove(target);
            }

            if (targets.Count == 0)
                _adjacencySet.Remove(source);
        }

        Notify();
    }

    public void Merge(Graph iMergeGraph)
    {
        // New ids come from this graph's counter, so origID links the edges to their nodes: if
        // nodes 0 and 1 arrive as 5 and 6, an edge from 0 to 1 joins 5 to 6. The array copies let
        // the lists grow when a graph is merged into itself.
        foreach (var node in iMergeGraph.nodes.ToArray())
            CreateNode(node.Data).Data.origID = node.ID;
        foreach (var edge in iMergeGraph.edges.ToArray())
            CreateEdge(MergedFrom(edge.Source), MergedFrom(edge.Target), edge.Data);
    }

    public void FilterNodes(Predicate<Node> match) => nodes.FindAll(node => !match(node)).ForEach(RemoveNode);

    public void FilterEdges(Predicate<Edge> match) => edges.FindAll(edge => !match(edge)).ForEach(RemoveEdge);

    public void AddGraphListener(IGraphEventListener iListener) => _eventListeners.Add(iListener);

    private Node? MergedFrom(Node node) => nodes.Find(own => own.Data.origID == node.ID);

    private void Notify()
    {
        // The copy lets a listener add listeners or call Clear while the loop runs.
        foreach (var listener in _eventListeners.ToArray())
            listener.GraphChanged();
    }
}
