/*
 * Describes each planned bundle by its dependencies, hashes, checksum and size, and writes the
 * result as JSON to the list. The earlier list and its write time are read when the object is
 * made, before Write replaces that file, so a bundle older than the list keeps its known entry and
 * isn't hashed again. Write describes the bundles in parallel, then sorts them into one item per
 * group of the rules.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Quillo.ContentBuild.Building;
using Quillo.Engine.Content.Bundles;
using Quillo.Game.Sdk.Assets.Manifest;

namespace Quillo.ContentBuild.Bundles;

/// <summary>Lists all bundles with their checksums.</summary>
/// <param name="rules">How the content is given out.</param>
/// <param name="folder">Where the bundles are.</param>
/// <param name="list">The list that is written; what an earlier one says of older bundles still holds.</param>
internal sealed class ManifestWriter(BundleRules rules, string folder, string list)
{
    private readonly VersionInfo? _earlier = File.Exists(list) ? VersionInfo.Parse(File.ReadAllText(list)) : null;
    private readonly DateTime _listed = File.GetLastWriteTimeUtc(list);

    public VersionInfo Write(IReadOnlyList<BundlePlan> plans)
    {
        // AsOrdered keeps the order of the plans. UniqueID is made from the joined hashes, so
        // another order would give another id for the same bundles.
        var bundles = plans.AsParallel().AsOrdered().Select(plan => (Plan: plan, Info: Describe(plan.Name))).ToList();
        var manifest = new VersionInfo
        {
            Version = rules.Version,
            UniqueID = Fingerprint.OfText(string.Join('\n', bundles.Select(bundle => bundle.Info.HashString))),
            EngineVersion = rules.EngineVersion,
        };
        foreach (var group in rules.Groups)
        {
            var item = new VersionItemInfo { Version = rules.Version, UpdateWholeGroup = group.IsUpdatedWhole };
            foreach (var (_, info) in bundles.Where(bundle => bundle.Plan.Group == group))
                item.Add(info.AssetBundleName, info);
            manifest.Add(group.Name, item);
        }

        File.WriteAllText(list, manifest.ToJson());
        return manifest;
    }

    private AssetBundleInfo Describe(string name)
    {
        var file = Path.Combine(folder, name);
        // An entry is taken over only if it has a size and the file is strictly older than the
        // list; at equal times the bundle is read again.
        if (_earlier?.Find(name) is { Size: > 0 } known && File.GetLastWriteTimeUtc(file) < _listed)
            return known;

        using var bundle = Bundle.Open(file);
        var bytes = File.ReadAllBytes(file);
        return new AssetBundleInfo
        {
            AssetBundleName = name,
            DependenciesBundleNames = bundle.Dependencies,
            HashString = Convert.ToHexStringLower(SHA256.HashData(bytes)),
            Md5 = Convert.ToHexStringLower(MD5.HashData(bytes)),
            Crc = Crc(bytes),
            Size = bytes.Length,
        };
    }

    /// <summary>
    /// CRC-32C takes eight bytes at a time, then the rest singly: 20 bytes are two words and four
    /// single bytes. Empty input gives 0.
    /// </summary>
    private static uint Crc(ReadOnlySpan<byte> bytes)
    {
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        var crc = uint.MaxValue;
        foreach (var word in words)
            crc = BitOperations.Crc32C(crc, word);
        foreach (var rest in bytes[(words.Length * sizeof(ulong))..])
            crc = BitOperations.Crc32C(crc, rest);
        return ~crc;
    }
}
