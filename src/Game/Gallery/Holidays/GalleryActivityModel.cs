using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>The album of a seasonal event: its cards, and whether its pictures are here.</summary>
public sealed class GalleryActivityModel : DownloadingListener
{
    private Routine? _download;

    public GalleryActivityModel(GalleryActivityConfig config)
    {
        Config = config;
        Cards = [.. Manager<GalleryConfigManager>.Instance.ActivityCardConfigs.Where(card => card.ActivityType == config.ActivityType)];
        Settle();
    }

    public GalleryActivityConfig Config { get; }

    public IReadOnlyList<GalleryActivityCardConfig> Cards { get; }

    public DownloadContentState State { get; private set; }

    /// <summary>How far the download is, 0 to 1.</summary>
    public float FillAmount { get; private set; }

    private static string Group => AssetBundleEnum.GroupNames[GroupEnum.GalleryActivity];

    /// <summary>Starts one download, however often it is asked for.</summary>
    public void DownloadRes()
    {
        if (State == DownloadContentState.NeedDownload && _download is not { IsDone: false })
            _download = Stage.Current.Routines.Start(DownloadUtils.DownloadRes(this, FindFiles, Config.ActivityType));
    }

    /// <summary>The event may have brought the pictures meanwhile.</summary>
    public void LookForPictures()
    {
        if (State != DownloadContentState.Downloading)
            Settle();
    }

    public void OnDownloading(float progress) => (State, FillAmount) = (DownloadContentState.Downloading, progress);

    public void OnDownloadFinished()
    {
        Settle();
        FillAmount = 1;
    }

    public void OnDownloadVersionFileFailed() => OnDownloadResFailed();

    public void OnDownloadResFailed()
    {
        Settle();
        FillAmount = 0;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_gallery_download_failed" });
    }

    private void Settle() => State = Config.IsResDownloaded ? DownloadContentState.Downloaded : DownloadContentState.NeedDownload;

    private Dictionary<string, string> FindFiles()
    {
        var files = new Dictionary<string, string>();
        foreach (var bundle in Config.DownloadRes)
            CommonUtils.Merge(files, Manager<VersionManager>.Instance.GetUpdateFilesDict(Group, bundle));
        return files;
    }
}
