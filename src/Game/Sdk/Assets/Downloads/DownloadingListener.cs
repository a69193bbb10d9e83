namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>Whoever shows how a download of several files goes.</summary>
public interface DownloadingListener
{
    /// <summary>Nobody knows what there is to download. Most say the same as when a file can't be had.</summary>
    void OnDownloadVersionFileFailed() => OnDownloadResFailed();

    void OnDownloadResFailed();

    void OnDownloadFinished();

    /// <param name="progress">From 0 to 1.</param>
    void OnDownloading(float progress);
}
