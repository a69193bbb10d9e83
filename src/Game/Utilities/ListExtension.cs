namespace Quillo.Game.Utilities;

/// <summary>Lists as queues, whose front is the first item, and as stacks, whose top is the last.</summary>
public static class ListExtension
{
    public static void Enqueue<T>(this IList<T>? list, T item) => list?.Add(item);

    public static void Push<T>(this IList<T>? list, T item) => list?.Add(item);

    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static T Dequeue<T>(this IList<T>? list) => Take(list, QueuePeek(list), place: 0);

    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static T Pop<T>(this IList<T>? list) => Take(list, StackPeek(list), list!.Count - 1);

    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static T QueuePeek<T>(this IList<T>? list) =>
        list is { Count: > 0 } ? list[0] : throw new InvalidOperationException("The Queue is empty.");

    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static T StackPeek<T>(this IList<T>? list) =>
        list is { Count: > 0 } ? list[^1] : throw new InvalidOperationException("The Stack is empty.");

    private static T Take<T>(IList<T>? list, T item, int place)
    {
        list!.RemoveAt(place);
        return item;
    }
}
