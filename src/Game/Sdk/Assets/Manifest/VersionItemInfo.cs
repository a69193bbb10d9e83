using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Assets.Manifest;

/// <summary>A group of bundles in a manifest, in the order of the file.</summary>
public sealed class VersionItemInfo
{
    public Dictionary<string, AssetBundleInfo> AssetBundles { get; set; } = [];

    public string? Version { get; set; }

    /// <summary>Whoever needs one bundle of the group gets all that have changed.</summary>
    public bool UpdateWholeGroup { get; set; }

    /// <summary>Adds a bundle; one that is there already stays.</summary>
    public void Add(string name, AssetBundleInfo bundle)
    {
        if (!AssetBundles.TryAdd(name, bundle))
            DebugUtil.Log($"Two bundles are called '{name}'.");
    }

    public void Refresh(string name, AssetBundleInfo bundle) => AssetBundles[name] = bundle;

    /// <summary>Puts other bundles in the place of all that are here.</summary>
    public void Refresh(IReadOnlyDictionary<string, AssetBundleInfo> bundles)
    {
        var copies = bundles.ToArray();
        AssetBundles.Clear();
        foreach (var (name, bundle) in copies)
            AssetBundles.Add(name, bundle);
    }
}
