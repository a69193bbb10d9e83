namespace Quillo.Game.Sdk.Storage.Model;

/// <summary>Records that begin as soon as somebody looks at them.</summary>
public static class StorageRounds
{
    public static T GetOrAdd<T>(this StorageDictionary<string, T> rounds, string key)
        where T : StorageBase, new()
    {
        if (!rounds.TryGetValue(key, out var save))
            rounds[key] = save = new T();
        return save;
    }
}
