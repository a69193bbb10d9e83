using System.Collections.Concurrent;

namespace Quillo.Engine.Timing;

/// <summary>Work that other threads hand to the main thread; it runs at the start of the next frame, in order.</summary>
public sealed class MainThreadQueue(Stage stage)
{
    private readonly ConcurrentQueue<Action> _work = new();

    public void Post(Action work) => _work.Enqueue(work);

    internal void Run()
    {
        for (var left = _work.Count; left > 0 && _work.TryDequeue(out var work); left--)
            stage.Guard(work, static action => action());
    }
}
