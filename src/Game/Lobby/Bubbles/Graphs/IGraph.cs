namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>Nodes and the edges between them.</summary>
public interface IGraph
{
    List<Node> nodes { get; }

    List<Edge> edges { get; }

    /// <summary>Forgets all, listeners too; the ids that it gives by itself go on counting.</summary>
    void Clear();

    /// <summary>Adds a node; the list keeps the first one of an id.</summary>
    Node AddNode(Node iNode);

    Edge AddEdge(Edge iEdge);

    void CreateNodes(IEnumerable<NodeData> iDataList);

    void CreateNodes(IEnumerable<string> iNameList);

    /// <summary>Joins nodes by their ids, up to the first pair that is not there.</summary>
    void CreateEdges(IEnumerable<Triple<string, string, EdgeData>> iDataList);

    void CreateEdges(IEnumerable<Pair<string, string>> iDataList);

    Node CreateNode(NodeData iData);

    Node CreateNode(string iLabel);

    /// <summary>Null when one of the nodes is missing.</summary>
    Edge? CreateEdge(Node? iSource, Node? iTarget, EdgeData? iData = null);

    Edge? CreateEdge(string iSource, string iTarget, EdgeData? iData = null);

    /// <summary>The edges from one node to another, or null.</summary>
    List<Edge>? GetEdges(Node iNode1, Node iNode2);

    void RemoveNode(Node iNode);

    /// <summary>Removes all edges of a node.</summary>
    void DetachNode(Node iNode);

    void RemoveEdge(Edge iEdge);

    /// <summary>Takes in copies of another graph's nodes, with its edges.</summary>
    void Merge(Graph iMergeGraph);

    /// <summary>Keeps only the nodes that pass a test.</summary>
    void FilterNodes(Predicate<Node> match);

    void FilterEdges(Predicate<Edge> match);

    void AddGraphListener(IGraphEventListener iListener);
}
