using Quillo.Engine.Content.Bundles;

namespace Quillo.Game.Sdk.Assets.Bundles;

/// <summary>The open bundles by name. A bundle closes when nobody wants it open any more; what was read from it stays.</summary>
public sealed class OnMemoryAssetBundleManager
{
    private readonly Dictionary<string, OnMemoryAssetBundle> _open = [];

    /// <summary>Takes an open bundle, which nobody counts on yet.</summary>
    public void AddAssetBundle(string name, Bundle bundle) => _open.TryAdd(name, new OnMemoryAssetBundle(bundle));

    /// <summary>The bundle if it is open; whoever asks counts on it from then on.</summary>
    public Bundle? GetAssetBundle(string name)
    {
        if (!_open.TryGetValue(name, out var entry))
            return null;
        entry.RefCount++;
        return entry.AssetBundle;
    }

    public bool CheckAssetBundleExists(string name) => _open.ContainsKey(name);

    /// <summary>Of some bundles, those that are not open.</summary>
    public IEnumerable<string> GetNoOnMemoryNames(IEnumerable<string> names) => names.Where(name => !CheckAssetBundleExists(name));

    /// <summary>One less counts on the bundle.</summary>
    /// <param name="name">The bundle; nothing happens when it is not open.</param>
    /// <param name="force">Closes it, whoever counts on it.</param>
    public void Unload(string name, bool force = false)
    {
        if (!_open.TryGetValue(name, out var entry) || (--entry.RefCount >= 1 && !force))
            return;
        _open.Remove(name);
        entry.AssetBundle.Dispose();
    }

    public void Clear()
    {
        foreach (var entry in _open.Values)
            entry.AssetBundle.Dispose();
        _open.Clear();
    }
}
