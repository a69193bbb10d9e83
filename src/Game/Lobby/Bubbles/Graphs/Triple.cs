/*
 * Holds three values, such as the two node ids and the EdgeData that Graph.CreateEdges reads.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

public sealed class Triple<T, U, V>
{
    public Triple()
    {
    }

    public Triple(T first, U second, V third) => (this.first, this.second, this.third) = (first, second, third);

    public T? first { get; set; }

    public U? second { get; set; }

    public V? third { get; set; }
}
