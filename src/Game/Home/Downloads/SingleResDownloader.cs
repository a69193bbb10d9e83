/*
 * Works through a queue of files with a routine that looks at the head each frame and begins it
 * when nothing runs. The head stays queued while it downloads; the completion callback removes it,
 * then requeues it or counts it as finished. The routine ends once the queue is empty, so files
 * are added before StartWork, or while it still runs.
 */
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Systems;

namespace Quillo.Game.Home.Downloads;

/// <summary>Downloads the files of a room or a restaurant one after the other; one that fails is tried again at the end.</summary>
public sealed class SingleResDownloader
{
    /// <summary>
    /// Counts the retries after the first attempt: a file goes back with 2, 1 and 0 left, and its
    /// fourth failure is final.
    /// </summary>
    private const int Tries = 3;

    private readonly Queue<(LevelResVisiter.FileInfo File, int TriesLeft)> _queue = new();
    private Action<DownloadInfo>? _onComplete;
    private Routine? _worker;
    private DownloadInfo? _running;
    private int _finished;

    public void StartWork(Action<DownloadInfo>? onComplete)
    {
        _finished = 0;
        _onComplete = onComplete;
        // A routine that still runs is kept and only gets the new callback and a count from 0; a
        // second one would work on the same queue.
        if (_worker is null or { IsDone: true })
            _worker = GlobalSystem<CoroutineManager>.Instance.StartCoroutine(Work());
    }

    public void EndWork()
    {
        // Stops the routine, not the download under way, whose completion can still arrive and
        // then finds no running job.
        _worker?.Stop();
        (_worker, _running, _onComplete, _finished) = (null, null, null, 0);
        _queue.Clear();
        Stage.Current.Log.Info($"{nameof(SingleResDownloader)}, EndWork.");
    }

    public void AddDownloadRes(LevelResVisiter.FileInfo? file)
    {
        if (file is not null)
            _queue.Enqueue((file, Tries));
    }

    /// <summary>How far all files are together, 0 to 1. The one that runs is still in the queue.</summary>
    public float GetProcess()
    {
        if (_running is { DownloadSize: > 0 } running)
            return (_finished + ((float)running.DownloadedSize / running.DownloadSize)) / (_finished + _queue.Count + 1);
        var all = _finished + _queue.Count;
        // With nothing queued or finished this is 1, which also avoids dividing by zero; 1
        // finished and 3 queued give 0.25.
        return all == 0 ? 1 : (float)_finished / all;
    }

    private IEnumerator<Wait?> Work()
    {
        Stage.Current.Log.Info($"{nameof(SingleResDownloader)}, StartWork.");
        while (_queue.TryPeek(out var next))
        {
            if (_running is null or { IsFinished: true })
                Begin(next.File);
            yield return Wait.Frame;
        }
    }

    private void Begin(LevelResVisiter.FileInfo file)
    {
        Stage.Current.Log.Info($"{nameof(SingleResDownloader)}, start download file, name = {file.Key}, md5 = {file.Md5}");
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DOWNLOAD_START, file.Key);
        GlobalSystem<DownloadRecorder>.Instance.Start(file.Key);
        _running = Manager<DownloadManager>.Instance.DownloadInSeconds(file.Key, file.Md5, OnDownloadComplete);
    }

    private void OnDownloadComplete(DownloadInfo job)
    {
        var isHere = job.Result == DownloadResult.Success;
        Stage.Current.Log.Info(isHere
            ? $"{nameof(SingleResDownloader)}, download file success, name = {job.FileName}"
            : $"{nameof(SingleResDownloader)} download file fail, name = {job.FileName}, result = {job.Result}");
        var seconds = GlobalSystem<DownloadRecorder>.Instance.End(job.FileName);
        QuilloBI.SendGameEvent(
            isHere ? GameEventType.GAME_EVENT_DOWNLOAD_FINISH : GameEventType.GAME_EVENT_DOWNLOAD_FAILURE,
            job.FileName,
            duration: (ulong)seconds);
        if (job == _running)
            _running = null;
        else
            Stage.Current.Log.Warn($"{nameof(SingleResDownloader)}, {job.FileName} had been given up.");
        // A late completion of a job that was given up must not remove another file, so the head
        // has to match by MD5.
        if (!_queue.TryPeek(out var head) || head.File.Md5 != job.FileMd5)
            return;

        _queue.Dequeue();
        if (!isHere && head.TriesLeft > 0)
        {
            Stage.Current.Log.Info($"{nameof(SingleResDownloader)} download file fail, name = {job.FileName}, try again");
            _queue.Enqueue((head.File, head.TriesLeft - 1));
            return;
        }

        // Files that are out of tries count too, so progress can reach 1, and the callback must
        // look at the job's result.
        _finished++;
        if (isHere)
            Manager<VersionManager>.Instance.RefreshRemoteToLocal(head.File.Group, head.File.Key);
        _onComplete?.Invoke(job);
    }
}
