namespace Quillo.Game.Sdk.Assets.Pictures;

/// <summary>Small files that were fetched in this run. When there are too many, those go that were not used for longest.</summary>
public sealed class FileMemoryCacheManager
{
    private const int MaxSize = 50 << 20;
    private const int MaxFileSize = 5 << 20;

    private readonly Dictionary<string, LinkedListNode<Entry>> _files = [];

    /// <summary>The one used last stands at the end.</summary>
    private readonly LinkedList<Entry> _order = [];

    /// <summary>In bytes.</summary>
    public int CurrentMemoryCacheSize { get; private set; }

    public void AddDataToMemoryCache(string key, byte[] data)
    {
        if (data.Length >= MaxFileSize)
            return;
        Remove(key);
        while (CurrentMemoryCacheSize + data.Length > MaxSize)
            Remove(_order.First!.Value.Key);
        _files.Add(key, _order.AddLast(new Entry(key, data)));
        CurrentMemoryCacheSize += data.Length;
    }

    public byte[]? GetDataFromMemoryCache(string key)
    {
        if (!_files.TryGetValue(key, out var file))
            return null;
        _order.Remove(file);
        _order.AddLast(file);
        return file.Value.Data;
    }

    public void ClearMemoryCache()
    {
        _files.Clear();
        _order.Clear();
        CurrentMemoryCacheSize = 0;
    }

    private void Remove(string key)
    {
        if (!_files.Remove(key, out var file))
            return;
        _order.Remove(file);
        CurrentMemoryCacheSize -= file.Value.Data.Length;
    }

    private sealed record Entry(string Key, byte[] Data);
}
