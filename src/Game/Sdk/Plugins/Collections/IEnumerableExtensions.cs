namespace Quillo.Game.Sdk.Plugins.Collections;

/// <summary>What the standard library lacks for things in a row.</summary>
public static class IEnumerableExtensions
{
    /// <summary>The place of the first element that equals another one, or -1.</summary>
    public static int IndexOfEx<T>(this IEnumerable<T> collection, T element) =>
        collection.IndexOfEx(other => EqualityComparer<T>.Default.Equals(other, element));

    /// <summary>The place of the first element that meets a condition, or -1.</summary>
    public static int IndexOfEx<T>(this IEnumerable<T> collection, Predicate<T>? condition)
    {
        if (condition is null)
            return -1;
        var index = 0;
        foreach (var element in collection)
        {
            if (condition(element))
                return index;
            index++;
        }

        return -1;
    }

    /// <summary>A list for developers, with a line for each element. One that is missing counts as empty.</summary>
    /// <param name="collection">The elements.</param>
    /// <param name="name">Stands before them.</param>
    /// <param name="toString">What is said of one; left out, its own text.</param>
    public static string ToStringEx<T>(this IEnumerable<T>? collection, string name, Func<T, string?>? toString = null) =>
        $"{name} = {{\n{string.Concat((collection ?? []).Select(element => $"\t{(toString is null ? element?.ToString() : toString(element))},\n"))}}}";
}
