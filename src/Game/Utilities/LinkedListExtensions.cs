/*
 * Removes matching items from a linked list in one pass, without copying it.
 */
namespace Quillo.Game.Utilities;

public static class LinkedListExtensions
{
    public static void RemoveAll<T>(this LinkedList<T> list, Predicate<T> match)
    {
        for (var node = list.First; node is not null;)
        {
            // Read before Remove, which clears the node's links and would end the loop early.
            var next = node.Next;
            if (match(node.Value))
                list.Remove(node);
            node = next;
        }
    }
}
