using System.Collections.Concurrent;
using Quillo.Engine;

namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>
/// Does work in the background, one piece after the other and never more than one in the time of a frame, so that the game
/// keeps its share of the machine. There is a thread only while there is work.
/// </summary>
public sealed class AsyncTaskManager
{
    private const int SlotMilliseconds = 16;

    private readonly Stage _stage = Stage.Current;
    private readonly Lock _lock = new();
    private readonly Queue<AsyncTask> _tasks = new();
    private readonly ConcurrentQueue<AsyncTask> _finished = new();
    private bool _isWorking;
    private bool _terminate;

    public AsyncTaskManager() => Manager<TimerManager>.Instance.AddDelegate(FinishOne);

    public void AddTask(AsyncTask task)
    {
        lock (_lock)
        {
            _tasks.Enqueue(task);
            _terminate = false;
            if (_isWorking)
                return;
            _isWorking = true;
        }

        Task.Run(Work);
    }

    /// <summary>The piece under way is done to its end; the others wait until somebody adds one.</summary>
    public void StopThread()
    {
        lock (_lock)
            _terminate = true;
    }

    private static void Execute(AsyncTask task)
    {
        try
        {
            task.Execute();
        }
        catch (Exception failure)
        {
            task.Exception = failure;
        }
    }

    private async Task Work()
    {
        while (TakeNext() is { } task)
        {
            var slot = Task.Delay(SlotMilliseconds);
            Execute(task);
            _finished.Enqueue(task);
            await slot.ConfigureAwait(false);
        }
    }

    private AsyncTask? TakeNext()
    {
        lock (_lock)
        {
            _isWorking = !_terminate && _tasks.Count > 0;
            return _isWorking ? _tasks.Dequeue() : null;
        }
    }

    private void FinishOne(float seconds)
    {
        if (_finished.TryDequeue(out var task))
            _stage.Guard(task, static task => task.OnFinish());
    }
}
