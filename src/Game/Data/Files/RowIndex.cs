namespace Quillo.Game.Data.Files;

internal static class RowIndex
{
    /// <summary>The rows by id; of several with the same id the first counts.</summary>
    public static Dictionary<int, T> ToIndex<T>(this IReadOnlyCollection<T> rows, Func<T, int> id)
    {
        var index = new Dictionary<int, T>(rows.Count);
        foreach (var row in rows)
            index.TryAdd(id(row), row);
        return index;
    }
}
