using Quillo.Engine.Content;
using Quillo.Engine.Content.Bundles;
using Quillo.Engine.Diagnostics;

namespace Quillo.Game.Sdk.Assets.Bundles;

/// <summary>
/// The built content as it is given out: a bundle for each folder. What no bundle has comes from the source below, so
/// that the first screen needs none, and developers none at all. Any thread may read.
/// </summary>
public sealed class BundleAssets(FilePathTools paths, IAssetSource below, EngineLog log) : IAssetSource
{
    /// <summary>Bundles that need each other over more steps than this are a mistake in the content.</summary>
    private const int MaxDependencyDeep = 6;

    private readonly Lock _gate = new();
    private readonly OnMemoryAssetBundleManager _open = new();
    private readonly Queue<(double Due, List<string> Names)> _closings = [];
    private readonly HashSet<string> _lost = [];
    private readonly HashSet<string> _spoilt = [];
    private double _now;

    /// <summary>Tells, once and on whatever thread, of a bundle that should be here and can't be read from any file.</summary>
    public event Action<string>? Lost;

    /// <summary>The bundles that come with the program. One of them that is nowhere is lost like a damaged one.</summary>
    public IReadOnlySet<string> Shipped { get; set; } = new HashSet<string>();

    /// <summary>For how many seconds a bundle stays open after a reading that opened it.</summary>
    public double BundleCacheDuration { get; set; } = 20;

    /// <summary>Bundles stay open until somebody closes them.</summary>
    public bool AlwaysCache { get; set; }

    public static string BundleOf(string path) =>
        FilePathTools.NormalizePath(path)[..Math.Max(path.LastIndexOf('/'), 0)].ToLowerInvariant() + FilePathTools.BundleEnding;

    public bool Contains(string path)
    {
        lock (_gate)
            return FindBundle(BundleOf(path))?.Contains(Path.GetFileName(path)) == true || below.Contains(path);
    }

    public Stream? Open(string path)
    {
        lock (_gate)
            return FindBundle(BundleOf(path))?.OpenFile(Path.GetFileName(path)) ?? below.Open(path);
    }

    public IEnumerable<string> List(string folder)
    {
        var files = new SortedSet<string>(below.List(folder), StringComparer.OrdinalIgnoreCase);
        foreach (var name in paths.ListBundles(folder))
        {
            lock (_gate)
                files.UnionWith(FindBundle(name)?.FileNames.Select(file => $"{Path.ChangeExtension(name, null)}/{file}") ?? []);
        }

        return files;
    }

    /// <summary>Opens a bundle and those it needs, for who will read from them soon.</summary>
    public void Load(string name)
    {
        lock (_gate)
        {
            var opened = new List<string>();
            LoadBundle(name, opened, depth: 0);
            CloseLater(opened);
        }
    }

    /// <summary>Closes what was opened long enough ago.</summary>
    /// <param name="now">The game's time in seconds.</param>
    public void Update(double now)
    {
        lock (_gate)
        {
            _now = now;
            while (_closings.TryPeek(out var closing) && closing.Due <= now)
            {
                foreach (var name in _closings.Dequeue().Names)
                    _open.Unload(name);
            }
        }
    }

    public bool IsOpen(string name)
    {
        lock (_gate)
            return _open.CheckAssetBundleExists(name);
    }

    /// <summary>Some bundle is here, and can't be read from any of its files.</summary>
    public bool HasLost
    {
        get
        {
            lock (_gate)
                return _lost.Count > 0;
        }
    }

    /// <summary>A bundle is here, and can't be read from any of its files.</summary>
    public bool IsLost(string name)
    {
        lock (_gate)
            return _lost.Contains(name);
    }

    /// <summary>Closes a bundle; the next one who reads from it opens its present file.</summary>
    public void Release(string name, bool force)
    {
        lock (_gate)
        {
            _lost.Remove(name);
            if (paths.IsFileExists(name))
                _spoilt.Remove(paths.GetBundleLoadPath(name));
            _open.Unload(name, force);
        }
    }

    /// <summary>Puts the program's own file in the place of a damaged one, before somebody needs it.</summary>
    /// <param name="name">The bundle.</param>
    /// <param name="checksums">The MD5 that its file may have, by bundle.</param>
    /// <param name="largest">Larger files are not read for this: they have to be whole, no more.</param>
    /// <returns>Whether anything was damaged.</returns>
    public bool Mend(string name, ILookup<string, string?> checksums, long largest = long.MaxValue)
    {
        var hasChanged = checksums.Contains(name) && DropChanged(name, checksums[name], largest);
        lock (_gate)
            OpenFile(name)?.Dispose();
        return hasChanged;
    }

    public void Clear()
    {
        lock (_gate)
            _open.Clear();
    }

    /// <summary>
    /// The bundle of a file that is read now, without those it needs: who wants their files asks for them, and most
    /// readers never do.
    /// </summary>
    private Bundle? FindBundle(string name)
    {
        var opened = new List<string>();
        var bundle = OpenBundle(name, opened);
        CloseLater(opened);
        return bundle;
    }

    private void CloseLater(List<string> opened)
    {
        if (opened.Count > 0 && !AlwaysCache)
            _closings.Enqueue((_now + BundleCacheDuration, opened));
    }

    private void LoadBundle(string name, List<string> opened, int depth)
    {
        if (depth > MaxDependencyDeep)
        {
            log.Warn($"{nameof(ResourcesManager)}.LoadBundle, path = {name}, dependency stack reach max count({MaxDependencyDeep}, check if its a bad bundle strategy or a dead code cycle!)");
            return;
        }

        foreach (var dependency in OpenBundle(name, opened)?.Dependencies ?? [])
        {
            if (!opened.Contains(dependency))
                LoadBundle(dependency, opened, depth + 1);
        }
    }

    private Bundle? OpenBundle(string name, List<string> opened)
    {
        if (_open.GetAssetBundle(name) is { } known)
            return known;
        if (OpenFile(name) is not { } bundle)
            return null;
        opened.Add(name);
        _open.AddAssetBundle(name, bundle);
        return bundle;
    }

    private bool DropChanged(string name, IEnumerable<string?> checksums, long largest)
    {
        var hasChanged = false;
        foreach (var file in paths.FindBundle(name))
        {
            if (new FileInfo(file).Length > largest || AssetUtils.BuildFileMd5(file) is not { } md5 || checksums.Contains(md5))
                break;
            hasChanged = true;
            log.Warn($"{file} is not what it was when it came.");
            lock (_gate)
            {
                _spoilt.Add(file);
                _open.Unload(name, force: true);
            }

            paths.DropBundle(name, file);
        }

        return hasChanged;
    }

    private Bundle? OpenFile(string name)
    {
        var shouldBeHere = Shipped.Contains(name);
        foreach (var file in paths.FindBundle(name))
        {
            shouldBeHere = true;
            if (!_spoilt.Contains(file) && TryOpen(name, file) is { } bundle)
                return bundle;
        }

        if (shouldBeHere && _lost.Add(name))
            Lost?.Invoke(name);
        return null;
    }

    private Bundle? TryOpen(string name, string file)
    {
        try
        {
            return Bundle.Open(file);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            if (!_lost.Contains(name))
                log.Warn($"{file} can't be opened: {failure.Message}");
            if (failure is InvalidDataException)
                paths.DropBundle(name, file);
            return null;
        }
    }
}
