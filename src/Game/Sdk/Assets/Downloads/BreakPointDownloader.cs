/*
 * Runs one try as a chain on a background task: ask the size with a HEAD request, check the disk,
 * append the missing bytes to the part file, then compare its MD5. A step hands back null to let
 * the next one run, or a result that ends the try. The sizes are read from the main thread while
 * the task writes them, and events, counts and log lines wait in a queue until TellNews runs
 * there. DownloadingTask makes a new instance for each try, so only the part file carries over.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Quillo.Engine.Content;
using Quillo.Engine.Preferences;
using Quillo.Engine.Web;
using Quillo.Game.Analytics;

namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>
/// One try to download a file. It works in the background, goes on from the bytes that earlier tries left, and puts the
/// file in its place only when it is whole and right.
/// </summary>
internal sealed class BreakPointDownloader(
    DownloadInfo info, string savePath, int triesLeft, WebTransport web, Func<string, long> roomIn, CancellationToken abort)
{
    public const string PartEnding = ".temp";

    private const int BlockSize = 10_240;

    /// <summary>
    /// Given to the HEAD request and to the download alike.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly string _part = savePath + PartEnding;
    /// <summary>
    /// Filled by the background task and emptied by TellNews, so listeners, analytics and the log
    /// are reached only from the caller's thread.
    /// </summary>
    private readonly ConcurrentQueue<Action<DownloadManager>> _news = [];
    private int _size;
    private int _received;

    public int Size => Volatile.Read(ref _size);

    public int Received => Volatile.Read(ref _received);

    /// <summary>It has failed since the disk is full.</summary>
    public bool FoundNoRoom { get; private set; }

    /// <summary>Tells the main thread what happened since the last call, in order.</summary>
    public void TellNews(DownloadManager manager)
    {
        // DownloadingTask.Follow looks whether the run is over before it calls this, so a finished
        // try has queued all its news by then and none is lost.
        while (_news.TryDequeue(out var news))
            news(manager);
    }

    /// <summary>Never fails: the result says how it went.</summary>
    public async Task<DownloadResult> RunAsync()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_part)!);
            // A length beyond the range of int throws here, and the catch below turns that into a
            // refusal.
            _received = File.Exists(_part) ? checked((int)new FileInfo(_part).Length) : 0;
            // The first result that is not null ends the chain. For room, 2,000,000 bytes here of
            // 5,000,000 leave 3,000,000 to fetch, so 13,485,760 must be free with the 10,485,760
            // of RoomForSaves.
            return await AskSizeAsync().ConfigureAwait(false)
                ?? FindRoom()
                ?? await ReceiveAsync().ConfigureAwait(false)
                ?? Check();
        }
        catch (Exception failure)
        {
            // Web failures are already turned into results inside the steps; what comes here is
            // mostly trouble with the disk.
            var isFull = DiskErrors.IsDiskFull(failure);
            if (isFull)
                GiveRoomBack();
            return Refuse(isFull ? DownloadFileEvent.DiskFull : DownloadFileEvent.CannotWrite, failure.Message);
        }
    }

    /// <summary>Null when the rest of the file fits, and the save beside it.</summary>
    private DownloadResult? FindRoom() => roomIn(Path.GetDirectoryName(_part)!) - (Size - Received) >= DownloadManager.RoomForSaves
        ? null
        : Refuse(DownloadFileEvent.DiskFull, "a disk that is nearly full");

    /// <summary>The save may need what this part has taken.</summary>
    private void GiveRoomBack()
    {
        try
        {
            File.Delete(_part);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // There was no room for its folder, either.
        }
    }

    private DownloadResult Refuse(string stage, string reason)
    {
        // DownloadManager reads this once the tries are used up, to set its IsDiskFull.
        FoundNoRoom = stage == DownloadFileEvent.DiskFull;
        Tell(stage);
        Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_DOWNLOAD_FILE_FAILURE, Number(Received), stage);
        Log($"An error occured while downloading {_part} due to {reason}.Cancelling!");
        return DownloadResult.Failed;
    }

    /// <summary>The result when the file can't be had, else null.</summary>
    private async Task<DownloadResult?> AskSizeAsync()
    {
        Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_HEAD_FILE_START, "0", Number(triesLeft));
        try
        {
            var answer = await web.FetchAsync(new WebCall(info.Url) { Method = HttpMethod.Head, Timeout = Patience }, abort).ConfigureAwait(false);
            // Only plain digits within int pass as a length. A missing header, a sign or a larger
            // number counts as a failed HEAD, and nothing is downloaded.
            if (answer.Status is 200 or 206
                && answer.Headers.TryGetValue("Content-Length", out var length)
                && int.TryParse(length[0], NumberStyles.None, CultureInfo.InvariantCulture, out _size))
            {
                Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_HEAD_FILE_SUCCESS, Number(Size), Number(triesLeft));
                return null;
            }

            Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_HEAD_FILE_FAILURE, "0", Number(triesLeft));
            Log($"statecode = {answer.Status}.Response is not ok! for: {info.Url}");
            return DownloadResult.Failed;
        }
        catch (WebFailureException failure)
        {
            // Whatever is neither an abort nor an error is counted as a timeout, though ResultOf
            // gives ServerUnreachable for both of the latter.
            var kind = failure.Reason switch
            {
                WebFailure.Aborted => CommonGameEventType.COMMON_GAME_EVENT_TYPE_HEAD_FILE_ABORT,
                WebFailure.Error => CommonGameEventType.COMMON_GAME_EVENT_TYPE_HEAD_FILE_FAILURE,
                _ => CommonGameEventType.COMMON_GAME_EVENT_TYPE_HEAD_FILE_TIMEOUT,
            };
            Count(kind, "0", Number(triesLeft));
            return ResultOf(failure);
        }
    }

    /// <summary>The result when the file did not arrive whole, else null.</summary>
    private async Task<DownloadResult?> ReceiveAsync()
    {
        Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_DOWNLOAD_FILE_START, Number(Received));
        try
        {
            // With 2,000 of 5,000 bytes here this asks for "bytes=2000-5000"; a new file starts
            // from 0.
            var range = $"bytes={Received}-{Size}";
            var call = new WebCall(info.Url) { Headers = new Dictionary<string, string> { ["Range"] = range }, Timeout = Patience };
            using var answer = await web.OpenAsync(call, abort).ConfigureAwait(false);
            if (answer.IsSuccess)
            {
                await AppendAsync(answer).ConfigureAwait(false);
                // Null says only that the stream has ended; whether the content is right is left
                // to Check.
                return null;
            }

            // The part is no beginning of this file: the next try begins anew.
            if (answer.Status == 416)
                File.Delete(_part);
            Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_DOWNLOAD_FILE_FAILURE, Number(Received), Number(answer.Status));
            Log($"Unexpected response from server: {info.Url}, StatusCode = {answer.Status}");
            return DownloadResult.Failed;
        }
        catch (WebFailureException failure)
        {
            Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_DOWNLOAD_FILE_FAILURE, "0", "rep=null");
            return ResultOf(failure);
        }
    }

    private async Task AppendAsync(WebDownload answer)
    {
        // Append creates the part or goes on at its end. Without a buffer each block is handed to
        // the system before it is counted, and what was written stays for the next try when the
        // stream breaks.
        using var file = new FileStream(_part, FileMode.Append, FileAccess.Write, FileShare.Read, bufferSize: 0);
        var block = new byte[BlockSize];
        while (await answer.ReadAsync(block).ConfigureAwait(false) is > 0 and var count)
        {
            file.Write(block, 0, count);
            // Only this task writes the count once the try runs, so reading and then writing it
            // loses nothing.
            Volatile.Write(ref _received, Received + count);
        }
    }

    private DownloadResult Check()
    {
        // AppendAsync has closed the part by now. The comparison is exact, so upper and lower case
        // matter.
        var md5 = AssetUtils.ReadMd5(_part);
        var isRight = md5 == info.FileMd5;
        if (isRight)
        {
            FilePlace.Take(_part, savePath);
            Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_DOWNLOAD_FILE_SUCCESS, Number(Received));
        }
        else
        {
            // Going on from wrong bytes could never give the right sum, so the next try starts
            // from zero.
            File.Delete(_part);
            Count(CommonGameEventType.COMMON_GAME_EVENT_TYPE_DOWNLOAD_FILE_FAILURE, Number(Received), nameof(DownloadResult.Md5Error));
            Log($"md5 error, retry download:{_part} =>{md5} ## {info.FileMd5}");
        }

        // Told after the file has its place, so a listener can already open it.
        Tell(DownloadFileEvent.Finish);
        return isRight ? DownloadResult.Success : DownloadResult.Md5Error;
    }

    /// <summary>
    /// An abort stays out of the log. The manager may retry after the other failures, but not after
    /// an abort.
    /// </summary>
    private DownloadResult ResultOf(WebFailureException failure)
    {
        if (failure.Reason == WebFailure.Aborted)
            return DownloadResult.ForceAbort;
        Log($"Response null. Server unreachable? Try again later. {info.FileName}: {failure.Reason}");
        return DownloadResult.ServerUnreachable;
    }

    private void Tell(string stage)
    {
        // Built now rather than when the queue is emptied, so it keeps the byte count of this
        // moment.
        var message = new DownloadFileEvent(info.FileName, stage, Received);
        _news.Enqueue(manager => manager.Raise(message));
    }

    /// <summary>
    /// The file name goes first, before the given parameters.
    /// </summary>
    private void Count(CommonGameEventType type, params string[] parameters) =>
        _news.Enqueue(_ => Manager<BIManager>.Instance.SendCommonGameEvent(type, [info.FileName, .. parameters]));

    private void Log(string text) => _news.Enqueue(manager => manager.Stage.Log.Warn(text));

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);
}
