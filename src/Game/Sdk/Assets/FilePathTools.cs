using Quillo.Engine.Content;
using Quillo.Game.Sdk.Core.Settings;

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

    /// <summary>Whether a bundle came with the program, and is still there.</summary>
    public bool IsShipped(string name) => _shipped?.TryPathOf(name) is { } path && File.Exists(path);

    /// <summary>The files that a bundle can be read from: the downloaded one, then the one that came with the program.</summary>
    public IEnumerable<string> FindBundle(string name) =>
        new[] { _bundles.TryPathOf(name), _shipped?.TryPathOf(name) }.OfType<string>().Where(File.Exists);

    /// <summary>Whether a small bundle has the same content here as it came with the program.</summary>
    public bool IsAsShipped(string name)
    {
        try
        {
            return FindBundle(name).Select(File.ReadAllBytes).ToArray() is not [var here, var shipped] || here.AsSpan().SequenceEqual(shipped);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// Takes a damaged download away, so that the bundle that came with the program counts, or a new download. The program's own
    /// file stays: its place may just have been taken by a good download.
    /// </summary>
    /// <param name="name">The bundle.</param>
    /// <param name="file">Where it was found damaged.</param>
    public void DropBundle(string name, string file)
    {
        try
        {
            if (_bundles.TryPathOf(name) == file)
                File.Delete(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // It stays in the way, and the next in line is read in its place all the same.
        }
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
