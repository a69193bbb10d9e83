/*
 * Ties a source node to a target node under an id that alone decides equality, whatever nodes or
 * data the edge holds.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>Joins two nodes. Two with the same id are one.</summary>
public sealed class Edge(string iId, Node iSource, Node iTarget, EdgeData? iData = null)
{
    public string ID { get; } = iId;

    /// <summary>
    /// Data that is passed in is kept by reference, so edges given the same object share its label
    /// and length.
    /// </summary>
    public EdgeData Data { get; } = iData ?? new EdgeData();

    public Node Source { get; } = iSource;

    public Node Target { get; } = iTarget;

    public bool Directed { get; set; }

    public static bool operator ==(Edge? a, Edge? b) => ReferenceEquals(a, b) || (a is not null && b is not null && a.ID == b.ID);

    public static bool operator !=(Edge? a, Edge? b) => !(a == b);

    public override bool Equals(object? obj) => this == obj as Edge;

    public override int GetHashCode() => ID.GetHashCode(StringComparison.Ordinal);
}
