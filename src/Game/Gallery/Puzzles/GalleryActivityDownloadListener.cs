namespace Quillo.Game.Gallery.Puzzles;

/// <summary>Whoever shows how the download of big pictures goes.</summary>
public interface GalleryActivityDownloadListener
{
    void OnDownloadFailed();

    /// <param name="rate">0 to 1.</param>
    void OnDownloading(float rate);

    void OnDownloaded();
}
