/*
 * Runs as a routine that LoadingController waits for before it reads any configs. It first lets
 * the package settle its own files, then asks for the server's version file, and at last downloads
 * what changed in the groups the game needs from the start.
 */
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.App.Loading;

/// <summary>
/// Brings the content up to date while the loading screen shows. Without a server, or when a download fails, the game
/// goes on with what is here.
/// </summary>
public sealed class ContentUpdate
{
    private static readonly GroupEnum[] AlwaysNeeded = [GroupEnum.HomeUI, GroupEnum.HomeData, GroupEnum.Common, GroupEnum.Config];

    private readonly Stage _stage = Stage.Current;
    private readonly VersionManager _versions = Manager<VersionManager>.Instance;
    private readonly DownloadManager _downloads = Manager<DownloadManager>.Instance;
    private readonly PackageExport _package = Manager<PackageExport>.Instance;

    public IEnumerator<Wait?> Run()
    {
        var isNew = _package.IsNeedPatchVersionAfterOverLayInstall();
        if (_package.IsFirstInstall())
            _versions.StartProtect();
        yield return Wait.For(_stage.Routines.Start(
            isNew ? _package.PatchVersionAfterOverLayInstall() : _package.CheckInInitialPacketExport()));

        // Null means that no answer has come yet, so the wait also ends at once if the callback
        // runs inside the call.
        bool? isServerThere = null;
        _versions.LoadVersionFile(loaded => isServerThere = loaded);
        yield return Wait.Until(() => isServerThere is not null);
        if (isServerThere == false)
            _versions.StartOfflineMode();
        if (_versions.OfflineMode)
            yield break;

        // A file that belongs to several groups is fetched once.
        var changed = AlwaysNeeded
            .SelectMany(group => _versions.GetUpdateFilesDict(AssetBundleEnum.GroupNames[group]))
            .DistinctBy(file => file.Key);
        // The downloads are all requested before the wait, not one after the other.
        foreach (var (name, md5) in changed)
            _downloads.DownloadInSeconds(name, md5, Record);
        yield return Wait.Until(() => !_downloads.IsBusy);
    }

    /// <summary>
    /// Only a success is noted as local; a failed file ends its download without being marked as up
    /// to date.
    /// </summary>
    private void Record(DownloadInfo download)
    {
        if (download.Result == DownloadResult.Success)
            _versions.RefreshRemoteToLocal([download.FileName]);
    }
}
