/*
 * Collects files in memory, one bundle for each folder, and writes them as a package or as the
 * content of the resource server. Add fills _bundles; WritePackage and Publish both go through
 * WriteBundles, which packs the bundles and returns the manifest that the caller stores. The two
 * differ in folder layout, and in that a package leaves out the files of bundles that are not
 * shipped.
 */
using System.Security.Cryptography;
using Quillo.Engine.Content.Bundles;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Tests.Sdk.Assets;

/// <summary>One build of a very small game's content: a bundle for each folder that the test fills.</summary>
internal sealed class TestBuild(string id, string engine = "2026.1.0")
{
    /// <summary>
    /// The key is the folder as the test wrote it: "UI/A" here becomes "ui/a.ab" on disk and in the
    /// manifest.
    /// </summary>
    private readonly Dictionary<string, Part> _bundles = [];

    /// <summary>Adds a file to the bundle of its folder, and that to a group; "UI" is updated as a whole.</summary>
    public TestBuild Add(string group, string path, string text, bool isShipped = true, params string[] dependencies)
    {
        // The path needs a slash: "UI/A/one.txt" gives "UI/A", and a bare file name would throw.
        var folder = path[..path.LastIndexOf('/')];
        // Group, shipping and dependencies come from the first file of a folder; later calls add
        // only their file, and what they pass for these is ignored.
        if (!_bundles.TryGetValue(folder, out var bundle))
            _bundles.Add(folder, bundle = new Part(group, isShipped, [], dependencies));
        bundle.Files.Add(Path.GetFileName(path), text);
        return this;
    }

    /// <summary>Writes a package: the shipped bundles, the settings and the manifest.</summary>
    public void WritePackage(string folder)
    {
        // The manifest also names the bundles that are not shipped.
        var manifest = WriteBundles(Path.Combine(folder, "android"), bundle => bundle.IsShipped);
        Write(folder, "resources/versionfile/Version.txt", manifest.ToJson());
        var groups = _bundles.GroupBy(bundle => bundle.Value.Group, bundle => new BundleState(bundle.Key, bundle.Value.IsShipped));
        var settings = new AssetConfigController { Groups = [.. groups.Select(group => new BundleGroup(group.Key, [.. group]))] };
        Write(folder, "resources/" + SettingsFile.PathOf(nameof(AssetConfigController)), settings.ToJson());
    }

    /// <summary>Writes what the resource server gives out.</summary>
    public void Publish(string folder)
    {
        // Bundles lie under the build's id but the manifest has a fixed name, so a later build
        // replaces the manifest and leaves the earlier bundles in place.
        var manifest = WriteBundles(Path.Combine(folder, "android", id), static _ => true);
        Write(folder, "android/Version.1.txt", manifest.ToJson());
    }

    private VersionInfo WriteBundles(string folder, Func<Part, bool> isWanted)
    {
        var manifest = new VersionInfo { Version = id, UniqueID = id, EngineVersion = engine };
        foreach (var (path, bundle) in _bundles)
        {
            var name = path.ToLowerInvariant() + ".ab";
            // Packed even when it is not written, because the manifest needs its hashes.
            var bytes = Pack(name, bundle);
            if (isWanted(bundle))
                Write(folder, name, bytes);
            // The group's entry is made with its first bundle, and the later ones join it.
            if (manifest.GetVersionItemInfo(bundle.Group) is not { } group)
                manifest.Add(bundle.Group, group = new VersionItemInfo { UpdateWholeGroup = bundle.Group == "UI" });
            group.Add(name, new AssetBundleInfo
            {
                AssetBundleName = name,
                HashString = Convert.ToHexStringLower(SHA256.HashData(bytes)),
                Md5 = Convert.ToHexStringLower(MD5.HashData(bytes)),
            });
        }

        return manifest;
    }

    /// <summary>
    /// BundleWriter takes files from disk, so the texts pass through a temporary folder that is
    /// deleted afterwards.
    /// </summary>
    private static byte[] Pack(string name, Part bundle)
    {
        var folder = Directory.CreateTempSubdirectory("bundle");
        foreach (var (file, text) in bundle.Files)
            File.WriteAllText(Path.Combine(folder.FullName, file), text);
        using var packed = new MemoryStream();
        BundleWriter.Write(packed, name, bundle.Dependencies, folder.GetFiles());
        folder.Delete(recursive: true);
        return packed.ToArray();
    }

    private static void Write(string folder, string name, string text) => Write(folder, name, System.Text.Encoding.UTF8.GetBytes(text));

    private static void Write(string folder, string name, byte[] bytes)
    {
        // The name may hold folders, as "ui/a.ab" does, so the directory is made from the full
        // path.
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
    }

    /// <summary>
    /// Files maps a file name to its text.
    /// </summary>
    private sealed record Part(string Group, bool IsShipped, Dictionary<string, string> Files, string[] Dependencies);
}
