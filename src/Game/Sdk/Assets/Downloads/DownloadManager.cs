using Quillo.Engine.Content;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Web;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>
/// Downloads files into the bundle folder, a few at a time and in the order of asking. Whoever asks gets a record that
/// ends exactly once, with what has really become of the file.
/// </summary>
public sealed class DownloadManager : Behaviour, IUpdate
{
    /// <summary>In bytes; downloads leave so much, and the save and the server's state need far less.</summary>
    public const long RoomForSaves = 10 * 1024 * 1024;

    private readonly FilePathTools _paths = Manager<FilePathTools>.Instance;
    private readonly List<DownloadingTask> _waiting = [];
    private readonly List<DownloadingTask> _running = [];
    private readonly List<DownloadInfo> _refused = [];
    private int _maxDownloads = 4;

    public event Action<DownloadFileEvent>? FileChanged;

    /// <summary>Whether anything is on its way or waits for its turn.</summary>
    public bool IsBusy => _waiting.Count + _running.Count + _refused.Count > 0;

    /// <summary>Changes with every byte that arrives and every file that ends.</summary>
    public (int FilesLeft, long BytesHere) Progress => (_waiting.Count + _running.Count, _running.Sum(static task => (long)task.Received));

    /// <summary>How many bytes a folder can still take.</summary>
    public Func<string, long> RoomIn { get; set; } = DiskRoom.In;

    /// <summary>Of the files that did not come, the last one found no room.</summary>
    public bool IsDiskFull { get; private set; }

    /// <summary>How many bytes the player has to free for all that the server has and this game has not.</summary>
    public long LackingRoom
    {
        get
        {
            var missing = Manager<VersionManager>.Instance.MissingBytes;
            return missing + RoomForSaves - RoomIn(_paths.PersistentDataPath_Platform) is > 0 and var lacking ? lacking : missing;
        }
    }

    public void SetMaxDownloadsCount(int count)
    {
        _maxDownloads = count;
        DebugUtil.Log($"Set Max Downloads Count:{count}");
    }

    /// <summary>Downloads a bundle of the server's manifest.</summary>
    public DownloadInfo DownloadInSeconds(string fileName, string md5, Action<DownloadInfo>? onComplete = null)
    {
        fileName = FilePathTools.NormalizePath(fileName);
        var url = Manager<VersionManager>.Instance.GetRemoteAssetBundleUrl(fileName);
        return Add(new DownloadInfo(fileName, md5, url ?? "", onComplete));
    }

    /// <summary>Downloads a file that an event or a sale pack names with its MD5, as in "a_b_2_0123abcd.ab" for "a/b.ab".</summary>
    public DownloadInfo DownloadInSeconds(string folder, string fileNameWithMd5, ActivityResType resType, Action<DownloadInfo>? onComplete = null)
    {
        var parts = fileNameWithMd5[..^Math.Min(3, fileNameWithMd5.Length)].Split('_');
        var fileName = string.Join('/', parts.SkipLast(2)) + FilePathTools.BundleEnding;
        var owner = resType switch
        {
            ActivityResType.Activity => "activities",
            ActivityResType.Bundle => "bundles",
            _ => null,
        };
        if (owner is null)
            Stage.Log.Error("DownloadInfo Error:" + resType);
        var url = owner is null ? "" : $"{_paths.AssetBundleDownloadPath}/{owner}/{folder}/{fileNameWithMd5}";
        return Add(new DownloadInfo(fileName, parts[^1], url, onComplete));
    }

    /// <summary>Downloads a file from a folder of the server.</summary>
    public DownloadInfo DownloadInSeconds(
        string folder, string fileName, string md5, Action<DownloadInfo>? onComplete, Action<int, int>? onProgressChange) =>
        Add(new DownloadInfo(fileName, md5, $"{_paths.AssetBundleDownloadPath}/{folder}/{fileName}", onComplete, onProgressChange));

    /// <summary>Of some files with their MD5, those that are not here as they should be.</summary>
    public Dictionary<string, string> FiterUpdateFiles(IReadOnlyDictionary<string, string> files) => files
        .Where(file => _paths.FindBundle(file.Key).FirstOrDefault() is not { } here || AssetUtils.BuildFileMd5(here) != file.Value.Trim())
        .ToDictionary();

    public void AbortDownloadTask(string fileName)
    {
        foreach (var task in _running.Concat(_waiting).Where(task => task.FileName == fileName))
            task.Abort();
    }

    /// <summary>What has arrived stays, and the next download of the same file goes on from there.</summary>
    public void AbortAllDownloadTask()
    {
        foreach (var task in _running.Concat(_waiting))
            task.Abort();
    }

    public void StopAllDownloadTask() => AbortAllDownloadTask();

    public void Update()
    {
        if (!IsBusy)
            return;
        foreach (var task in _running.ToArray())
        {
            if (task.Follow(this) is { } result)
                End(task, result);
        }

        EndWithoutStart();
        while (_running.Count < _maxDownloads && NextToStart() is { } next)
        {
            _waiting.Remove(next);
            _running.Add(next);
            next.Start(Manager<WebTransport>.Instance, RoomIn);
        }
    }

    /// <summary>No file stays half written behind the back of the next program.</summary>
    protected override void OnDestroyed()
    {
        AbortAllDownloadTask();
        foreach (var task in _running)
            task.WaitForEnd();
    }

    internal void Raise(DownloadFileEvent message) => FileChanged?.Invoke(message);

    private DownloadInfo Add(DownloadInfo info)
    {
        if (_running.Concat(_waiting).FirstOrDefault(task => task.Serves(info)) is { } same)
        {
            same.Join(info);
            return info;
        }

        if (info.Url.Length == 0)
        {
            _refused.Add(info);
            return info;
        }

        try
        {
            _waiting.Add(new DownloadingTask(info, _paths.GetBundleLoadPath(info.FileName)));
        }
        catch (UnsafePathException refusal)
        {
            Stage.Log.Error(refusal.Message);
            _refused.Add(info);
        }

        return info;
    }

    private void End(DownloadingTask task, DownloadResult result)
    {
        _running.Remove(task);
        if (result == DownloadResult.Success)
        {
            task.Finish(result);
        }
        else if (task.TakeRetry())
        {
            _waiting.Add(task);
        }
        else
        {
            IsDiskFull = task.FoundNoRoom;
            task.Finish(task.IsAborted ? DownloadResult.ForceAbort : result);
        }
    }

    private void EndWithoutStart()
    {
        foreach (var task in _waiting.Where(task => task.IsAborted).ToArray())
        {
            _waiting.Remove(task);
            task.Finish(DownloadResult.ForceAbort);
        }

        foreach (var info in _refused.ToArray())
        {
            _refused.Remove(info);
            info.Finish(DownloadResult.Failed);
        }
    }

    /// <summary>A file that an aborted download still holds has to wait for its end.</summary>
    private DownloadingTask? NextToStart() =>
        _waiting.Find(task => !_running.Exists(other => other.FileName == task.FileName));
}
