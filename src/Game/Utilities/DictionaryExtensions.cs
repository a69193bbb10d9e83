namespace Quillo.Game.Utilities;

/// <summary>Looks things up the other way round, and puts maps together. Of several keys with the same value, the last one counts.</summary>
public static class DictionaryExtensions
{
    /// <summary>Copies all entries of another map; they replace those with the same keys.</summary>
    public static void AddAllKVPFrom<TKey, TValue>(this IDictionary<TKey, TValue> destination, IEnumerable<KeyValuePair<TKey, TValue>> source)
    {
        foreach (var (key, value) in source)
            destination[key] = value;
    }

    /// <summary>The key of a value; the default of its type when there is none.</summary>
    public static TKey? FindKeyByValue<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> map, TValue value) =>
        map.LastOrDefault(entry => EqualityComparer<TValue>.Default.Equals(entry.Value, value)).Key;

    /// <summary>Removes the entry of a value; false when there is none.</summary>
    public static bool RemoveByValue<TKey, TValue>(this Dictionary<TKey, TValue> map, TValue value)
        where TKey : notnull =>
        map.ContainsValue(value) && map.Remove(map.FindKeyByValue(value)!);
}
