/*
 * Builds the bundles and their manifest in the server folder, then puts together the package from
 * the shipped bundles, the built-in files, the manifest and the settings. A stamp of the manifest
 * and the built-in files is kept in the package; when it is unchanged, Run leaves the package as
 * it is. Otherwise a new one grows in a folder beside the old one and takes its place at the end.
 */
using Quillo.ContentBuild.Building;
using Quillo.Engine.Content;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.ContentBuild.Bundles;

/// <summary>
/// Packs the built content for its way to the players: "server" holds what the resource server gives out, "package" what
/// ships with the program. Files that are in several of these folders take room only once.
/// </summary>
public static class Packer
{
    /// <summary>
    /// Lies at the top of the package and holds the fingerprint of what went into it.
    /// </summary>
    private const string StampFile = ".stamp";

    /// <returns>Whether everything was packed.</returns>
    public static bool Run(ContentFolders folders, TextWriter log)
    {
        var rules = BundleRules.Read(folders);
        var plans = BundlePlan.All(folders.Output, rules);
        var server = Path.Combine(folders.Server, FilePathTools.TargetName);
        var bundles = Path.Combine(server, rules.Version);
        // When the bundles fail, Run ends before it touches the manifest or the package.
        if (!new Builder(folders.WithOutput(bundles), [new BundleStep(plans)], log).Run())
            return false;

        var list = Path.Combine(server, $"Version.{rules.VersionCode}.txt");
        var manifest = new ManifestWriter(rules, bundles, list).Write(plans);

        var builtIn = BundlePlan.BuiltFiles(folders.Output).Where(rules.IsBuiltIn).ToList();
        var stamp = StampOf(manifest, builtIn.Select(file => new FileInfo(Path.Combine(folders.Output, file))));
        if (IsPacked(folders.Package, stamp))
            return true;

        // Whoever plays meanwhile has the old package until the new one is whole.
        var next = folders.Package + ".new";
        // A run that broke off may have left this folder half filled, and its files would end up
        // in the new package.
        Delete(next);
        // Bundles that aren't shipped lie only in the server folder. The settings below list both
        // kinds, each with its IsShipped.
        foreach (var plan in plans.Where(plan => plan.IsShipped))
            HardLink.LinkOrCopy(Path.Combine(bundles, plan.Name), Path.Combine(next, FilePathTools.TargetName, plan.Name));
        foreach (var file in builtIn)
            HardLink.LinkOrCopy(Path.Combine(folders.Output, file), Path.Combine(next, "resources", file));
        Write(next, "resources/" + VersionManager.BuiltInFile, manifest.ToJson());
        Write(next, "resources/" + SettingsFile.PathOf(nameof(AssetConfigController)), Settings(rules, plans).ToJson());
        Write(next, StampFile, stamp);
        // Directory.Move fails when its target exists, so the old package has to go first.
        Delete(folders.Package);
        Directory.Move(next, folders.Package);
        log.WriteLine("Package");
        return true;
    }

    private static AssetConfigController Settings(BundleRules rules, IReadOnlyList<BundlePlan> plans) => new()
    {
        VersionCode = rules.VersionCode,
        Groups =
        [
            .. rules.Groups.Select(group => new BundleGroup(
                group.Name,
                [.. plans.Where(plan => plan.Group == group).Select(plan => new BundleState(plan.Folder, plan.IsShipped))])),
        ],
    };

    /// <summary>
    /// Built-in files count by full path, length and write time, not by content. Touching one, or
    /// moving the output folder, is thus enough for a new package.
    /// </summary>
    private static string StampOf(VersionInfo manifest, IEnumerable<FileInfo> files) =>
        Fingerprint.OfText(manifest.ToJson() + string.Join('\n', files.Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}")));

    /// <summary>
    /// A package without a stamp counts as not packed.
    /// </summary>
    private static bool IsPacked(string package, string stamp)
    {
        var file = Path.Combine(package, StampFile);
        return File.Exists(file) && File.ReadAllText(file) == stamp;
    }

    private static void Write(string folder, string name, string text)
    {
        var file = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private static void Delete(string folder)
    {
        // Directory.Delete throws when the folder is missing, as the package is on the first run.
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }
}
