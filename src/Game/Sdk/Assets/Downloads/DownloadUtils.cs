using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;

namespace Quillo.Game.Sdk.Assets.Downloads;

public static class DownloadUtils
{
    /// <summary>Lets the servers be asked again. Without a network the player is told so, and the answer is false.</summary>
    public static bool TryGoOnline()
    {
        var versions = Manager<VersionManager>.Instance;
        if (versions.ProtectMode)
            versions.EndProtect();
        if (!versions.OfflineMode && Manager<Reachability>.Instance.HasNetwork)
            return true;
        Manager<EventManager>.Instance.Trigger(new ConfirmWindowEvent("&key.UI_no_internet_tips"));
        return false;
    }

    /// <summary>
    /// Downloads those of some files that are not here, and tells the listener how it goes. Without a network the player
    /// is told so instead.
    /// </summary>
    /// <param name="listener">Hears of the end once.</param>
    /// <param name="files">The files with their MD5.</param>
    /// <param name="taskKey">Under which others find the downloads.</param>
    public static IEnumerator<Wait?> DownloadRes(DownloadingListener listener, IReadOnlyDictionary<string, string> files, string taskKey) =>
        DownloadRes(listener, () => files, taskKey);

    /// <param name="listener">Hears of the end once.</param>
    /// <param name="findFiles">Finds the files when it is known what the server has.</param>
    /// <param name="taskKey">Under which others find the downloads.</param>
    public static IEnumerator<Wait?> DownloadRes(DownloadingListener listener, Func<IReadOnlyDictionary<string, string>> findFiles, string taskKey)
    {
        if (!TryGoOnline())
            yield break;

        var versions = Manager<VersionManager>.Instance;
        bool? isServerThere = null;
        versions.LoadVersionFile(loaded => isServerThere = loaded);
        yield return Wait.Until(() => isServerThere is not null);
        if (isServerThere == false)
        {
            listener.OnDownloadVersionFileFailed();
            yield break;
        }

        var left = 0;
        var hasFailed = false;
        var manager = Manager<DownloadManager>.Instance;
        var downloads = manager.FiterUpdateFiles(findFiles())
            .Select(file => manager.DownloadInSeconds(file.Key, file.Value, End))
            .ToArray();
        left = downloads.Length;
        if (left > 0)
            Manager<MapDownloadMgr>.Instance.AddTask(taskKey, downloads, listener.OnDownloading);
        yield return Wait.Until(() => hasFailed || left == 0);

        Manager<MapDownloadMgr>.Instance.RemoveTask(taskKey);
        if (hasFailed)
            listener.OnDownloadResFailed();
        else
            listener.OnDownloadFinished();

        void End(DownloadInfo download)
        {
            left--;
            hasFailed |= download.Result != DownloadResult.Success;
            if (download.Result == DownloadResult.Success)
                versions.RefreshRemoteToLocal([download.FileName]);
        }
    }
}
