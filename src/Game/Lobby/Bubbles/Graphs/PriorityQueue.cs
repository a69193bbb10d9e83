/*
 * Sorts its list on each Enqueue, so the smallest item sits at index 0 for Peek and Dequeue.
 */
namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>A queue whose smallest item comes first.</summary>
public sealed class PriorityQueue<T>
    where T : IComparable<T>
{
    private readonly List<T> _items = [];

    public int Count => _items.Count;

    public void Enqueue(T item)
    {
        _items.Add(item);
        _items.Sort();
    }

    public T Dequeue()
    {
        var first = Peek();
        _items.RemoveAt(0);
        return first;
    }

    /// <summary>
    /// Throws on an empty queue, so look at Count first.
    /// </summary>
    public T Peek() => _items[0];

    public bool Contains(T item) => _items.Contains(item);

    public void Clear() => _items.Clear();
}
