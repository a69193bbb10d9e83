using Quillo.Engine;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Systems;

namespace Quillo.Game.Home.Downloads;

/// <summary>Fetches the files of rooms and of what belongs to them while the player is busy elsewhere, so that nobody waits at a door that has just opened.</summary>
public sealed class AutoResDownloader
{
    private readonly SingleResDownloader _downloader = new();
    private readonly HashSet<int> _rooms = [];

    /// <summary>Begins with what a room still lacks, or what is older than on the server. Asking again changes nothing.</summary>
    /// <param name="roomId">The room.</param>
    /// <param name="mapId">The restaurant that opens with it; 0 without one.</param>
    public void TryRoomEnterQueue(int roomId, int mapId = 0)
    {
        if (Manager<VersionManager>.Instance is { OfflineMode: true } or { RemoteVersionFile: null } || !_rooms.Add(roomId))
            return;
        var visiter = GlobalSystem<LevelResVisiter>.Instance;
        var files = visiter.GetRoomNeedDownloadRes(roomId, checkMd5: true).ToList();
        if (mapId > 0)
            files.AddRange(visiter.GetCookingNeedDownloadRes(mapId, checkMd5: true));
        if (files.Count == 0)
            return;
        foreach (var file in files)
            _downloader.AddDownloadRes(file);
        _downloader.StartWork(onComplete: null);
        Stage.Current.Log.Info($"{nameof(AutoResDownloader)}.{nameof(TryRoomEnterQueue)}, room id = {roomId}");
    }
}
