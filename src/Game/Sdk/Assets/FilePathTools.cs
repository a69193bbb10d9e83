using System.Diagnostics.CodeAnalysis;
using Quillo.Engine.Content;
using Quillo.Game.Sdk.Core;

namespace Quillo.Game.Sdk.Assets;

/// <summary>
/// Where bundles lie, here and on the server. This is the one place that turns a name from a manifest, a server or a
/// table into a path, and none of them leads out of the bundle folder.
/// </summary>
public sealed class FilePathTools
{
    /// <summary>The platform's folder, which has the same name everywhere.</summary>
    public const string TargetName = "android";

    public const string BundleEnding = ".ab";

    private readonly SafeFolder _bundles;
    private readonly SafeFolder? _shipped;

    public FilePathTools()
        : this(Manager<AssetPlaces>.Instance)
    {
    }

    public FilePathTools(AssetPlaces places)
    {
        _bundles = new SafeFolder(Path.Combine(places.DataFolder, "DownLoad", TargetName));
        if (places.PackageFolder is { } package)
            _shipped = new SafeFolder(Path.Combine(package, TargetName));
    }

    /// <summary>The bundle folder: all that was downloaded lies in it under its own name.</summary>
    public string PersistentDataPath_Platform => _bundles.Root;

    /// <summary>The bundles that came with the program, or null when it brought none.</summary>
    public string? StreamingAssetsPath_Platform => _shipped?.Root;

    /// <summary>What all addresses on the resource server begin with.</summary>
    public string AssetBundleDownloadPath => ConfigurationController.Instance.ResServerURL + TargetName;

    public static string NormalizePath(string path) => path.Replace('\\', '/');

    /// <exception cref="UnsafePathException">The name leads out of the bundle folder.</exception>
    public string GetBundleLoadPath(string name) => _bundles.PathOf(name);

    public bool IsFileExists(string name) => _bundles.TryPathOf(name) is { } path && File.Exists(path);

    /// <summary>Finds the file of a bundle: the downloaded one, else the one that came with the program.</summary>
    public bool TryFindBundle(string name, [NotNullWhen(true)] out string? path)
    {
        path = _bundles.TryPathOf(name);
        if (File.Exists(path))
            return true;
        path = _shipped?.TryPathOf(name);
        return File.Exists(path);
    }

    /// <summary>The names of all bundles that were made from a folder and those in it.</summary>
    public IEnumerable<string> ListBundles(string folder)
    {
        folder = NormalizePath(folder).TrimEnd('/').ToLowerInvariant();
        return new[] { _bundles, _shipped }
            .SelectMany(place => place?.TryPathOf(folder) is { } path && Directory.Exists(path)
                ? Directory.EnumerateFiles(path, "*" + BundleEnding, SearchOption.AllDirectories).Select(file => NormalizePath(Path.GetRelativePath(place.Root, file)))
                : [])
            .Prepend(folder + BundleEnding)
            .Distinct();
    }
}
