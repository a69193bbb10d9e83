using Quillo.Engine;

namespace Quillo.Game.Sdk.Core;

/// <summary>Does work in the background, one piece after the other.</summary>
public sealed class AsyncTaskManager
{
    private readonly Stage _stage = Stage.Current;
    private Task _last = Task.CompletedTask;

    public void AddTask(AsyncTask task) => _last = _last.ContinueWith(_ => Run(task), TaskScheduler.Default);

    private void Run(AsyncTask task)
    {
        try
        {
            task.Execute();
        }
        catch (Exception failure)
        {
            task.Exception = failure;
        }

        _stage.Posts.Post(task.OnFinish);
    }
}
