using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Engine.Web;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Sdk.Assets.Versions;

/// <summary>
/// Knows which bundles are here and which ones the server has, and so what there is to download. The manifest that came
/// with the program stands in for one that can't be had.
/// </summary>
public sealed class VersionManager
{
    /// <summary>The manifest that came with the program.</summary>
    public const string BuiltInFile = "versionfile/Version.txt";

    private const string LocalFile = "Version.txt";

    /// <summary>In seconds of game time.</summary>
    private const double RemoteVersionLasts = 86_400;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private readonly Stage _stage = Stage.Current;
    private readonly FilePathTools _paths = Manager<FilePathTools>.Instance;
    private double? _remoteVersionCame;
    private VersionInfo? _shipped;

    public VersionManager() => LocalVersionFile = ReadBuiltIn();

    /// <summary>The servers may be asked again.</summary>
    public event Action? ProtectEnded;

    /// <summary>What the bundle folder holds.</summary>
    public VersionInfo LocalVersionFile { get; private set; }

    /// <summary>What the server has; null until that is known.</summary>
    public VersionInfo? RemoteVersionFile { get; set; }

    /// <summary>The game goes on without a server, with what is here.</summary>
    public bool OfflineMode { get; set; }

    /// <summary>A new installation: the server is not asked until somebody needs it.</summary>
    public bool ProtectMode { get; private set; }

    private string RemoteVersionAddress =>
        $"{_paths.AssetBundleDownloadPath}/Version.{AssetConfigController.Instance.VersionCode}.txt";

    /// <summary>The content's version as players read it.</summary>
    public string GetResDesplayVersion() => RemoteVersionFile?.Version?.Replace('_', '.') ?? "v0.0.0";

    /// <summary>The same as it stands in addresses; null until it is known.</summary>
    public string? GetResRootVersion() => RemoteVersionFile?.Version;

    /// <summary>The number with which this release finds its manifest, or 0.</summary>
    public int GetVersionCode()
    {
        if (int.TryParse(AssetConfigController.Instance.VersionCode, CultureInfo.InvariantCulture, out var code))
            return code;
        _stage.Log.Warn($"version is not in proper format. err = {AssetConfigController.Instance.VersionCode}");
        return 0;
    }

    /// <summary>In seconds of game time; below 0 for never.</summary>
    public double GetLastDownloadRemoteVersionTime() => _remoteVersionCame ?? -1;

    /// <summary>The manifest that came with the program, read anew.</summary>
    public VersionInfo ReadBuiltIn() =>
        _stage.Assets.ReadText(BuiltInFile) is { } text && VersionInfo.Parse(text) is { } manifest ? manifest : new VersionInfo();

    /// <summary>The manifest in the bundle folder; null when there is none or it can't be read.</summary>
    public VersionInfo? ReadLocal() =>
        HasLocal ? VersionInfo.Parse(File.ReadAllText(_paths.GetBundleLoadPath(LocalFile))) : null;

    public bool HasLocal => _paths.IsFileExists(LocalFile);

    /// <summary>
    /// Whether a bundle is here to be loaded, from the bundle folder or from the program's own files. Whoever wants to know asks
    /// this. A game that reads its content from a folder has all.
    /// </summary>
    /// <param name="bundle">Its name.</param>
    /// <param name="hash">What the server's has, for whom an older one is not enough; null for whoever takes what is here.</param>
    public bool IsHere(string bundle, string? hash = null)
    {
        if (Manager<ResourcesManager>.Instance.Bundles is not { } bundles)
            return true;
        if (bundles.IsLost(bundle))
            return false;
        if (_paths.IsFileExists(bundle))
            return IsIn(LocalVersionFile);
        return _paths.IsShipped(bundle) && IsIn(_shipped ??= ReadBuiltIn());

        bool IsIn(VersionInfo manifest) => hash is null || (manifest.Find(bundle)?.HashString ?? "").Trim() == hash.Trim();
    }

    /// <summary>The size of all that the server has and this game has not.</summary>
    public long MissingBytes => (RemoteVersionFile ?? LocalVersionFile).ResGroups.Values
        .SelectMany(static group => group.AssetBundles.Values)
        .Where(bundle => !IsHere(bundle.AssetBundleName, bundle.HashString ?? ""))
        .Sum(static bundle => bundle.Size);

    public bool IsVersionInfoValid() =>
        RemoteVersionFile is not null
        && (ProtectMode || (_remoteVersionCame is { } came && _stage.Time.Now - came < RemoteVersionLasts));

    /// <summary>The MD5 that the file of a bundle may have: what came with the program, and what was downloaded since.</summary>
    public ILookup<string, string?> ReadChecksums() => new[] { ReadLocal(), ReadBuiltIn() }
        .OfType<VersionInfo>()
        .SelectMany(static manifest => manifest.ResGroups.Values)
        .SelectMany(static group => group.AssetBundles.Values)
        .ToLookup(static bundle => bundle.AssetBundleName, static bundle => bundle.Md5?.Trim());

    /// <summary>Makes sure that both manifests are there. The answer, at once or later, is whether the server's is its own.</summary>
    public void LoadVersionFile(Action<bool> onComplete)
    {
        if (IsVersionInfoValid())
        {
            onComplete(true);
            return;
        }

        LocalVersionFile = ReadLocal() ?? ReadBuiltIn();
        _stage.Routines.Start(LoadRemoteVersionFile(onComplete));
    }

    public IEnumerator<Wait?> LoadRemoteVersionFile(Action<bool> onComplete)
    {
        if (OfflineMode)
        {
            RemoteVersionFile = ReadBuiltIn();
            onComplete(true);
            yield break;
        }

        var request = Manager<WebTransport>.Instance.FetchAsync(new WebCall(RemoteVersionAddress) { Timeout = Patience });
        yield return Wait.For(request);
        onComplete(TakeRemote(request));
    }

    /// <summary>The bundles to download, with their MD5, for whoever needs a bundle of a group.</summary>
    /// <param name="group">The group's name in the manifests.</param>
    /// <param name="bundle">The one that is needed; a group that is updated as a whole does without.</param>
    public Dictionary<string, string> GetUpdateFilesDict(string group, string? bundle = null)
    {
        if (RemoteVersionFile is not { } remote)
        {
            _stage.Log.Error("The server's list of bundles is missing.");
            return [];
        }

        var here = LocalVersionFile.GetVersionItemInfo(group);
        var there = remote.GetVersionItemInfo(group);
        if ((here ?? there) is not { } rule)
        {
            _stage.Log.Error($"Neither the server nor this device knows the group '{group}'.");
            return [];
        }

        var wanted = rule.UpdateWholeGroup ? there?.AssetBundles.Keys.ToArray() ?? [] : [bundle ?? ""];
        return wanted
            .Select(name => there?.AssetBundles.GetValueOrDefault(name))
            .OfType<AssetBundleInfo>()
            .Where(info => !IsHere(info.AssetBundleName, info.HashString ?? ""))
            .ToDictionary(info => info.AssetBundleName, info => info.Md5 ?? "");
    }

    /// <summary>The same without the MD5.</summary>
    public List<string> GetUpdateFiles(string group, string? bundle = null) => [.. GetUpdateFilesDict(group, bundle).Keys];

    /// <summary>What the bundle folder knows of a group, or null.</summary>
    public VersionItemInfo? GetGroupVersion(string group) => LocalVersionFile.GetVersionItemInfo(group);

    /// <summary>The names of the bundles of a group that the bundle folder knows of.</summary>
    public List<string> GetFilesInGroup(string group)
    {
        if (LocalVersionFile.GetVersionItemInfo(group) is null)
            _stage.Log.Error($"The bundle folder has no group '{group}'.");
        return LocalVersionFile.GetAssetBundlesByKey(group);
    }

    /// <summary>Records downloaded bundles: they are current from now on.</summary>
    public void RefreshRemoteToLocal(IReadOnlyCollection<string> bundles)
    {
        if (RemoteVersionFile is not { } remote)
        {
            _stage.Log.Error("The server's list of bundles is missing.");
            return;
        }

        foreach (var (name, group) in remote.ResGroups)
        {
            foreach (var bundle in group.AssetBundles.Values.Where(bundle => bundles.Contains(bundle.AssetBundleName)))
                Record(name, group, bundle);
        }

        SaveVersionFile();
    }

    /// <summary>
    /// Records a downloaded bundle. In a group that is updated as a whole, all others whose files are the server's are
    /// recorded with it.
    /// </summary>
    public void RefreshRemoteToLocal(string group, string bundle)
    {
        if (RemoteVersionFile is not { } remote)
        {
            _stage.Log.Error("The server's list of bundles is missing.");
            return;
        }

        if (LocalVersionFile.GetVersionItemInfo(group) is not { } here)
            return;
        if (here.UpdateWholeGroup)
            RefreshRemoteToLocal([.. remote.GetAssetBundlesByKey(group).Where(name => IsAsOnServer(remote.Find(group, name)!))]);
        else if (remote.Find(group, bundle) is not null)
            RefreshRemoteToLocal([bundle]);
        else
            _stage.Log.Error($"The server has no bundle '{bundle}'.");
    }

    public void SaveVersionFile() => CreateFile(LocalFile, LocalVersionFile.ToJson());

    /// <summary>Writes a text into the bundle folder, in the place of an older one. The game can do without it.</summary>
    public void CreateFile(string name, string text)
    {
        var path = _paths.GetBundleLoadPath(name);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path + ".new", text + "\n");
            File.Move(path + ".new", path, overwrite: true);
            DebugUtil.Log("write version:" + path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _stage.Log.Error($"{path} can't be written: {failure.Message}");
        }
    }

    /// <summary>What the bundle folder's manifest says of a bundle; nothing at all when it does not know it.</summary>
    public AssetBundleInfo GetAssetBundleInfo(string bundle) => LocalVersionFile.Find(bundle) ?? new AssetBundleInfo();

    /// <summary>Where a bundle is downloaded from; null when the server does not have it.</summary>
    public string? GetRemoteAssetBundleUrl(string bundle)
    {
        if (RemoteVersionFile?.Find(bundle) is not { } info)
            return null;
        if (!info.FromOutside)
            return $"{_paths.AssetBundleDownloadPath}/{RemoteVersionFile.Version}/{bundle}";
        var library = RemoteVersionFile.ResPublicLibraryCommits.Find(commit => commit.CustomName == info.AssetBundleNameOutside);
        return library is null ? null : $"{library.GetResServerURL(beta: false)}/{info.AssetBundlePathOutside}";
    }

    /// <summary>Goes on without a server until there is a network again.</summary>
    public void StartOfflineMode()
    {
        if (OfflineMode)
            return;
        OfflineMode = true;
        _stage.Routines.Start(ShouldQuiteOffline());
    }

    /// <summary>Begins a new installation with what came with the program.</summary>
    public void StartProtect()
    {
        LocalVersionFile = ReadBuiltIn();
        RemoteVersionFile = ReadBuiltIn();
        SaveVersionFile();
        ProtectMode = true;
    }

    /// <summary>From now on the server counts: the next who asks for the manifests gets its newest.</summary>
    public void EndProtect()
    {
        _remoteVersionCame = null;
        OfflineMode = false;
        ProtectMode = false;
        ProtectEnded?.Invoke();
    }

    private IEnumerator<Wait?> ShouldQuiteOffline()
    {
        yield return Wait.Seconds(10);
        while (OfflineMode)
        {
            var probe = new WebCall(RemoteVersionAddress) { Method = HttpMethod.Head, Timeout = Patience };
            var answer = Manager<WebTransport>.Instance.FetchAsync(probe);
            yield return Wait.For(answer);
            if (answer.IsCompletedSuccessfully && Manager<Reachability>.Instance.HasNetwork)
                OfflineMode = false;
            yield return Wait.Seconds(1);
        }
    }

    private bool TakeRemote(Task<WebAnswer> request)
    {
        if (!request.IsCompletedSuccessfully)
            _stage.Log.Warn($"Response null. Server unreachable? Try again later. {RemoteVersionAddress}");
        else if (!request.Result.IsSuccess || VersionInfo.Parse(request.Result.Text) is not { } manifest)
            _stage.Log.Warn($"Unexpected response from server: {RemoteVersionAddress}, StatusCode = {request.Result.Status.ToString(CultureInfo.InvariantCulture)}");
        else
            return Take(manifest);

        // Somebody else's question may have been answered meanwhile.
        if (_remoteVersionCame is not null && IsVersionInfoValid())
            return true;
        RemoteVersionFile = ReadBuiltIn();
        return false;
    }

    private bool Take(VersionInfo manifest)
    {
        RemoteVersionFile = manifest;
        _remoteVersionCame = _stage.Time.Now;
        Manager<StorageManager>.Instance.GetStorage<StorageCommon>().ResVersion = manifest.Version ?? "";
        return true;
    }

    private bool IsAsOnServer(AssetBundleInfo there) =>
        _paths.IsFileExists(there.AssetBundleName)
        && AssetUtils.BuildFileMd5(_paths.GetBundleLoadPath(there.AssetBundleName)) == there.Md5?.Trim();

    private void Record(string name, VersionItemInfo group, AssetBundleInfo bundle)
    {
        if (LocalVersionFile.GetVersionItemInfo(name) is not { } here)
        {
            here = new VersionItemInfo { Version = group.Version, UpdateWholeGroup = group.UpdateWholeGroup };
            LocalVersionFile.Add(name, here);
        }

        here.Refresh(bundle.AssetBundleName, bundle);
    }
}
