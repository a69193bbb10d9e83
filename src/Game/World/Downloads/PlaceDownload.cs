using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Systems;

namespace Quillo.Game.World.Downloads;

/// <summary>
/// Downloads what restaurants and rooms still lack, whoever shows how it goes. What has arrived stays, also when the
/// download is aborted: the next one goes on from there.
/// </summary>
/// <param name="listener">Hears how it goes and, once, how it ends.</param>
/// <param name="tag">Under which others find it.</param>
public sealed class PlaceDownload(RestaurantDownloadingListener listener, string tag) : DownloadingListener
{
    private Routine? _routine;

    public IReadOnlyList<int> Restaurants { get; init; } = [];

    public IReadOnlyList<int> Rooms { get; init; } = [];

    public bool IsRunning { get; private set; }

    /// <summary>What is still missing, in bytes, as far as the manifest tells.</summary>
    public long Size => Missing(checkMd5: false).Sum(static file => file.Size);

    /// <summary>False when it runs already, or without a network, of which the player is told.</summary>
    public bool Start()
    {
        if (IsRunning || !DownloadUtils.TryGoOnline())
            return false;
        IsRunning = true;
        listener.Prepare2Download();
        _routine = Stage.Current.Routines.Start(DownloadUtils.DownloadRes(this, FindFiles, tag));
        return true;
    }

    /// <summary>Tells the listener nothing more. Files that are on their way arrive all the same.</summary>
    public void Abort()
    {
        if (_routine is null)
            return;
        IsRunning = false;
        _routine.Stop();
        Manager<MapDownloadMgr>.Instance.RemoveTask(tag);
    }

    /// <summary>The same, and nothing arrives any more but for what other places wait for too.</summary>
    public void AbortAll()
    {
        if (_routine is null)
            return;
        Abort();
        foreach (var file in Missing(checkMd5: false).Select(static file => FilePathTools.NormalizePath(file.Key)).Where(static file => !Manager<MapDownloadMgr>.Instance.Awaits(file)))
            Manager<DownloadManager>.Instance.AbortDownloadTask(file);
    }

    void DownloadingListener.OnDownloading(float progress) => listener.OnDownloading(progress);

    void DownloadingListener.OnDownloadVersionFileFailed() => End(listener.OnDownloadVersionFileFailed);

    void DownloadingListener.OnDownloadResFailed() => End(listener.OnDownloadResFailed);

    void DownloadingListener.OnDownloadFinished() => End(listener.OnDownloadFinished);

    private void End(Action tell)
    {
        IsRunning = false;
        foreach (var restaurant in Manager<ClientMgr>.Instance.WorldModels.Values.SelectMany(static world => world.AllRestaurants))
        {
            if (Restaurants.Contains(restaurant.StaticData.MapId))
                restaurant.Refresh();
        }

        tell();
    }

    private Dictionary<string, string> FindFiles() => Missing(checkMd5: true).DistinctBy(static file => file.Key).ToDictionary(static file => file.Key, static file => file.Md5);

    private IEnumerable<LevelResVisiter.FileInfo> Missing(bool checkMd5)
    {
        var visiter = GlobalSystem<LevelResVisiter>.Instance;
        return Restaurants.SelectMany(map => visiter.GetCookingNeedDownloadRes(map, checkMd5))
            .Concat(Rooms.SelectMany(room => visiter.GetRoomNeedDownloadRes(room, checkMd5)));
    }
}
