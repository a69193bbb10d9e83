namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>A point of a graph. Two with the same id are one.</summary>
public class Node
{
    public Node(string iId, NodeData? iData = null)
    {
        ID = iId;
        if (iData is not null)
            Data = new NodeData { initialPostion = iData.initialPostion, label = iData.label, mass = iData.mass };
    }

    public string ID { get; }

    public NodeData Data { get; } = new();

    /// <summary>It stays where it is, whatever pushes it.</summary>
    public bool Pinned { get; set; }

    public static bool operator ==(Node? a, Node? b) => ReferenceEquals(a, b) || (a is not null && b is not null && a.ID == b.ID);

    public static bool operator !=(Node? a, Node? b) => !(a == b);

    public override bool Equals(object? obj) => this == obj as Node;

    public override int GetHashCode() => ID.GetHashCode(StringComparison.Ordinal);
}
