/*
 * Wraps an ordered dictionary so that writes reach OnStorageChanged, which passes one change and
 * this container's save requests up to its holder. Values that are storage nodes are held as well,
 * so later changes inside them travel the same way. Removals go through OnDeleted, which logs a
 * warning first, and Read fills the entries through the indexer.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;
using Quillo.Game.Sdk.Storage.Json;

namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>A dictionary in the save. It counts its changes and keeps the order in which keys were added.</summary>
public sealed class StorageDictionary<TKey, TValue>(bool syncForce = false, bool syncForceRemote = false)
    : StorageContainer(syncForce, syncForceRemote), IReadOnlyDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly OrderedDictionary<TKey, TValue> _entries = [];

    public int Count => _entries.Count;

    public IEnumerable<TKey> Keys => _entries.Keys;

    public IEnumerable<TValue> Values => _entries.Values;

    public TValue this[TKey key]
    {
        get => _entries[key];
        set
        {
            // An equal value is no change, but a missing key is stored even with a default value:
            // setting 0 for a new key counts.
            if (_entries.TryGetValue(key, out var present) && EqualityComparer<TValue>.Default.Equals(present, value))
                return;
            _entries[key] = value;
            // Hands over what the record counted while nobody held it: 3 such changes arrive here,
            // then the next line adds 1.
            Hold(value);
            OnStorageChanged();
        }
    }

    public bool ContainsKey(TKey key) => _entries.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _entries.TryGetValue(key, out value);

    public void Add(TKey key, TValue value)
    {
        // Throws on a key already present, before anything is held or counted.
        _entries.Add(key, value);
        Hold(value);
        OnStorageChanged();
    }

    /// <summary>Counts as a change even if the key is not there.</summary>
    public bool Remove(TKey key)
    {
        OnDeleted();
        return _entries.Remove(key);
    }

    /// <summary>Counts as a change even if there is nothing to remove.</summary>
    public void Clear()
    {
        _entries.Clear();
        OnDeleted();
    }

    public OrderedDictionary<TKey, TValue>.Enumerator GetEnumerator() => _entries.GetEnumerator();

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Read(ref Utf8JsonReader reader, SaveValueReader<TValue> readValue)
    {
        // Entries already here stay unless the JSON names them again; a repeated name keeps its
        // first position and takes the last value.
        reader.Expect(JsonTokenType.StartObject);
        while (reader.NextMember(out var name))
            this[(TKey)Convert.ChangeType(name, typeof(TKey), CultureInfo.InvariantCulture)] = readValue(ref reader);
    }
}
