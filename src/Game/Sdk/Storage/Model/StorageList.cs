/*
 * Wraps a List so that its changes are counted and passed to the holder with this container's save
 * requests. Additions report through OnStorageChanged; removals and reorderings go through
 * OnDeleted and OnReordered, which log a warning before they count. Read appends items from JSON
 * through Add, so loading counts changes too.
 */
using System.Collections;
using System.Text.Json;
using Quillo.Game.Sdk.Storage.Json;

namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>A list in the save. It counts its changes.</summary>
public sealed class StorageList<T>(bool syncForce = false, bool syncForceRemote = false)
    : StorageContainer(syncForce, syncForceRemote), IReadOnlyList<T>
{
    private readonly List<T> _items = [];

    public int Count => _items.Count;

    public T this[int index]
    {
        get => _items[index];
        set
        {
            // Setting an equal item counts nothing; an index out of range throws here, before any
            // change.
            if (EqualityComparer<T>.Default.Equals(_items[index], value))
                return;
            _items[index] = value;
            OnStorageChanged();
        }
    }

    public bool Contains(T item) => _items.Contains(item);

    public int IndexOf(T item) => _items.IndexOf(item);

    public List<TOther> ConvertAll<TOther>(Converter<T, TOther> converter) => _items.ConvertAll(converter);

    public void Add(T item)
    {
        _items.Add(item);
        OnStorageChanged();
    }

    /// <summary>Counts as one change, even without items.</summary>
    public void AddRange(IEnumerable<T> items)
    {
        // One call is one change: adding 5 items counts 1, where 5 calls of Add count 5.
        _items.AddRange(items);
        OnStorageChanged();
    }

    public void Insert(int index, T item)
    {
        _items.Insert(index, item);
        OnStorageChanged();
    }

    public void InsertRange(int index, IEnumerable<T> items)
    {
        _items.InsertRange(index, items);
        OnStorageChanged();
    }

    /// <summary>Counts as a change even if the item is not there.</summary>
    public bool Remove(T item)
    {
        OnDeleted();
        return _items.Remove(item);
    }

    /// <summary>Counts as one change, even if nothing matches.</summary>
    public int RemoveAll(Predicate<T> match)
    {
        OnDeleted();
        return _items.RemoveAll(match);
    }

    public void RemoveAt(int index)
    {
        // A bad index throws here, so neither the warning nor the count happens.
        _items.RemoveAt(index);
        OnDeleted();
    }

    public void RemoveRange(int index, int count)
    {
        _items.RemoveRange(index, count);
        OnDeleted();
    }

    public void Reverse()
    {
        _items.Reverse();
        OnReordered();
    }

    public void Sort(Comparison<T> comparison)
    {
        // List.Sort is not stable: items that compare as equal may swap places. The sort counts as
        // a change even if the order stays the same.
        _items.Sort(comparison);
        OnReordered();
    }

    /// <summary>Counts as a change even if there is nothing to remove.</summary>
    public void Clear()
    {
        _items.Clear();
        OnDeleted();
    }

    public List<T>.Enumerator GetEnumerator() => _items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Read(ref Utf8JsonReader reader, SaveValueReader<T> readItem)
    {
        // The reader must stand on the array's start. Each call of readItem has to end on its
        // item's last token, because the loop's Read then steps to the next item or to the closing
        // bracket.
        reader.Expect(JsonTokenType.StartArray);
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            Add(readItem(ref reader));
    }
}
