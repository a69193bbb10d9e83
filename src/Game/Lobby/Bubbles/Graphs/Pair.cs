/*
 * Holds two values, such as the node ids that Graph.CreateEdges joins.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

public sealed class Pair<T, U>
{
    public Pair()
    {
    }

    public Pair(T first, U second) => (this.first, this.second) = (first, second);

    public T? first { get; set; }

    public U? second { get; set; }
}
