using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Assets.Manifest;

/// <summary>
/// The manifest of one build of the downloadable content. There is one in the package, one on the server, and one that
/// says what the download folder holds.
/// </summary>
public sealed class VersionInfo
{
    /// <summary>Names the folder of the bundles on the server, such as "v1_0_0".</summary>
    public string? Version { get; set; }

    public Dictionary<string, VersionItemInfo> ResGroups { get; set; } = [];

    /// <summary>Each build of the package has its own.</summary>
    public string? UniqueID { get; set; }

    /// <summary>Of the program for which the bundles were made.</summary>
    public string? EngineVersion { get; set; }

    public List<ResPublicLibraryCommit> ResPublicLibraryCommits { get; set; } = [];

    /// <summary>Null when the text is no manifest.</summary>
    public static VersionInfo? Parse(string text)
    {
        try
        {
            return JsonSerializer.Deserialize(text, AssetJson.Default.VersionInfo);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Another manifest with the same groups: what changes in a group changes in both.</summary>
    public VersionInfo Clone() => new()
    {
        Version = Version,
        ResGroups = new Dictionary<string, VersionItemInfo>(ResGroups),
        UniqueID = UniqueID,
        EngineVersion = EngineVersion,
        ResPublicLibraryCommits = [.. ResPublicLibraryCommits],
    };

    public string ToJson() => JsonSerializer.Serialize(this, AssetJson.Default.VersionInfo);

    /// <summary>Adds a group; one that is there already stays.</summary>
    public void Add(string name, VersionItemInfo group)
    {
        if (!ResGroups.TryAdd(name, group))
            DebugUtil.Log($"Two groups are called '{name}'.");
    }

    /// <summary>Puts the bundles of a group in the place of those that have the same names.</summary>
    public void Refresh(string name, VersionItemInfo group)
    {
        if (!ResGroups.TryGetValue(name, out var own))
        {
            Add(name, group);
            return;
        }

        foreach (var (bundle, info) in group.AssetBundles)
            own.Refresh(bundle, info);
    }

    public VersionItemInfo? GetVersionItemInfo(string group) => ResGroups.GetValueOrDefault(group);

    public List<string> GetAssetBundlesByKey(string group) => GetVersionItemInfo(group)?.AssetBundles.Keys.ToList() ?? [];

    /// <summary>The bundle's own name, or the empty text when the group has no such bundle.</summary>
    public string GetAssetBundleByKeyAndName(string group, string name) => Find(group, name)?.AssetBundleName ?? "";

    /// <summary>The hash, or the empty text, with a line in the log, when the group has no such bundle.</summary>
    public string GetAssetBundleHash(string group, string name) =>
        FindOrReport(group, name, nameof(GetAssetBundleHash))?.HashString ?? "";

    /// <summary>The MD5, or the empty text, with a line in the log, when the group has no such bundle.</summary>
    public string GetAssetBundleMd5(string group, string name) =>
        FindOrReport(group, name, nameof(GetAssetBundleMd5))?.Md5 ?? "";

    public bool GetAssetBundleFromOutside(string name) => Find(name)?.FromOutside ?? false;

    public string GetAssetBundleNameOutside(string name)
    {
        if (Find(name) is { } bundle)
            return bundle.AssetBundleNameOutside ?? "";
        Stage.Current.Log.Error($"can not find : {name} in GetAssetBundleNameOutside");
        return "";
    }

    /// <summary>A bundle of a group, or null.</summary>
    public AssetBundleInfo? Find(string group, string name) => GetVersionItemInfo(group)?.AssetBundles.GetValueOrDefault(name);

    /// <summary>A bundle of the first group that has it, or null.</summary>
    public AssetBundleInfo? Find(string name)
    {
        foreach (var group in ResGroups.Values)
        {
            if (group.AssetBundles.TryGetValue(name, out var bundle))
                return bundle;
        }

        return null;
    }

    private AssetBundleInfo? FindOrReport(string group, string name, string asker)
    {
        if (Find(group, name) is { } bundle)
            return bundle;
        var kind = name.Length == 0 || !ResGroups.ContainsKey(group) ? "error" : "error2";
        Stage.Current.Log.Error($"{asker} {kind}:{group}->{name}");
        return null;
    }
}
