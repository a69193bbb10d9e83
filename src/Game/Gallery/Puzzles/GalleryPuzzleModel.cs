/*
 * Holds the shared state of the picture download and passes its progress on to listeners. A check
 * of the files sets the first state; after that the download's calls set it, and SetMissing takes
 * it back when a picture is found absent. The state is set before the listeners are told, so they
 * read the new value.
 */
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery.Puzzles;

/// <summary>Whether the big pictures are here, and how their download goes. All of them come together.</summary>
public sealed class GalleryPuzzleModel : DownloadingListener
{
    private readonly List<GalleryActivityDownloadListener> _listeners = [];

    /// <summary>
    /// Rewards that are not puzzles count as here, so only a puzzle can make a download necessary.
    /// </summary>
    public DownloadContentState State { get; private set; } =
        Manager<GalleryConfigManager>.Instance.RewardConfigs.All(IsHere) ? DownloadContentState.Downloaded : DownloadContentState.NeedDownload;

    public static bool IsActivityResAvailable(int galleryActivityType) => GalleryHelper.IsPuzzleResAvailable(galleryActivityType);

    public void AddListener(GalleryActivityDownloadListener listener) => _listeners.Add(listener);

    public void RemoveListener(GalleryActivityDownloadListener listener) => _listeners.Remove(listener);

    /// <summary>A picture is missing after all.</summary>
    public void SetMissing()
    {
        // A running download is left alone; only a state of Downloaded is taken back.
        if (State == DownloadContentState.Downloaded)
            State = DownloadContentState.NeedDownload;
    }

    public void OnDownloading(float progress)
    {
        State = DownloadContentState.Downloading;
        // Listeners must not add or remove themselves during this call, as List.ForEach throws
        // when the list changes.
        _listeners.ForEach(listener => listener.OnDownloading(progress));
    }

    public void OnDownloadFinished()
    {
        State = DownloadContentState.Downloaded;
        _listeners.ForEach(static listener => listener.OnDownloaded());
    }

    public void OnDownloadVersionFileFailed() => OnDownloadResFailed();

    public void OnDownloadResFailed()
    {
        State = DownloadContentState.NeedDownload;
        _listeners.ForEach(static listener => listener.OnDownloadFailed());
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_gallery_download_failed" });
    }

    private static bool IsHere(RewardConfig reward) => reward.GalleryType != GalleryType.PUZZLE || IsActivityResAvailable(reward.GalleryPuzzleType);
}
