using Quillo.Engine;

namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>One file that somebody wants downloaded, and how far that is.</summary>
public sealed class DownloadInfo
{
    private readonly Action<DownloadInfo>? _onComplete;
    private readonly Action<int, int>? _onProgressChange;

    internal DownloadInfo(string fileName, string fileMd5, string url, Action<DownloadInfo>? onComplete, Action<int, int>? onProgressChange = null)
    {
        FileName = fileName;
        FileMd5 = fileMd5.Trim();
        Url = url;
        _onComplete = onComplete;
        _onProgressChange = onProgressChange;
    }

    /// <summary>Its name in the bundle folder.</summary>
    public string FileName { get; }

    /// <summary>What the file must have.</summary>
    public string FileMd5 { get; }

    public string Url { get; }

    public int DownloadSize { get; private set; }

    public int DownloadedSize { get; private set; }

    /// <summary>How much of the file is here, from 0 to 1.</summary>
    public float CurrProgress { get; private set; }

    /// <summary>It has ended, well or not; this happens once.</summary>
    public bool IsFinished { get; private set; }

    public DownloadResult Result { get; private set; } = DownloadResult.Unknown;

    internal void Report(int downloaded, int size)
    {
        if ((downloaded, size) == (DownloadedSize, DownloadSize))
            return;
        (DownloadedSize, DownloadSize) = (downloaded, size);
        CurrProgress = size > 0 ? Math.Min((float)downloaded / size, 1) : 0;
        _onProgressChange?.Invoke(downloaded, size);
    }

    internal void Finish(DownloadResult result)
    {
        Result = result;
        IsFinished = true;
        if (_onComplete is not null)
            Stage.Current.Guard(_onComplete, call => call(this));
    }
}
