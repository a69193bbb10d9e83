namespace Quillo.Game.Sdk.Assets;

/// <summary>Whoever shows how a download of several files goes.</summary>
public interface DownloadingListener
{
    void OnDownloadVersionFileFailed();

    void OnDownloadResFailed();

    void OnDownloadFinished();

    /// <param name="progress">From 0 to 1.</param>
    void OnDownloading(float progress);
}
