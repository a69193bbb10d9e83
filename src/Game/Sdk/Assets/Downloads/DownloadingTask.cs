using Quillo.Engine.Web;

namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>A file on its way, for all who asked for it.</summary>
internal sealed class DownloadingTask(DownloadInfo first, string savePath)
{
    private const int Retries = 3;

    private readonly CancellationTokenSource _abort = new();
    private BreakPointDownloader? _downloader;
    private Task<DownloadResult>? _run;
    private int _retry = Retries;

    public List<DownloadInfo> Infos { get; } = [first];

    public string FileName => first.FileName;

    /// <summary>How many bytes of the file are here.</summary>
    public int Received => _downloader?.Received ?? 0;

    /// <summary>The last try has failed since the disk is full.</summary>
    public bool FoundNoRoom => _downloader?.FoundNoRoom == true;

    public bool IsAborted => _abort.IsCancellationRequested;

    /// <summary>Whether this download gives what somebody else wants.</summary>
    public bool Serves(DownloadInfo other) => !IsAborted && (FileName, first.FileMd5) == (other.FileName, other.FileMd5);

    public void Start(WebTransport web, Func<string, long> roomIn)
    {
        _downloader = new BreakPointDownloader(first, savePath, _retry, web, roomIn, _abort.Token);
        _run = Task.Run(_downloader.RunAsync);
    }

    /// <summary>Somebody else waits for the same file, and has all tries: what made the earlier ones fail may be over.</summary>
    public void Join(DownloadInfo other)
    {
        _retry = Retries;
        Infos.Add(other);
    }

    public void Abort() => _abort.Cancel();

    /// <summary>Reports what has happened; the result when this try is over, else null.</summary>
    public DownloadResult? Follow(DownloadManager manager)
    {
        var isOver = _run!.IsCompleted;
        _downloader!.TellNews(manager);
        foreach (var info in Infos.ToArray())
            info.Report(_downloader.Received, _downloader.Size);
        return isOver ? _run.GetAwaiter().GetResult() : null;
    }

    public void WaitForEnd() => _run!.Wait();

    /// <summary>Takes one of the tries that are left after a failure.</summary>
    public bool TakeRetry() => !IsAborted && _retry-- > 0;

    public void Finish(DownloadResult result)
    {
        _abort.Dispose();
        foreach (var info in Infos)
            info.Finish(result);
    }
}
