using System.Collections.Concurrent;
using Quillo.Engine;

namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>
/// Runs actions later, on the main thread. Any thread may ask. Of several calls under one key only the last one counts,
/// and its delay begins anew. Time is counted in frames, so that a change of the clock neither rushes nor holds anything.
/// </summary>
public sealed class DelayActionManager
{
    private readonly Stage _stage = Stage.Current;
    private readonly ConcurrentDictionary<string, Scheduled> _scheduled = new();

    public DelayActionManager() => _ = new SlowTimer(Scan);

    /// <param name="key">An empty one does nothing.</param>
    /// <param name="timeMs">Without a delay the action runs at once, on the thread of the caller.</param>
    /// <param name="action">What to do.</param>
    public void DebounceInMainThread(string? key, int timeMs, Action? action)
    {
        if (action is null || string.IsNullOrEmpty(key))
            return;
        if (timeMs <= 0)
            action();
        else
            _scheduled[key] = new Scheduled(_stage.Time.RealNow + (timeMs / 1000.0), action);
    }

    private void Scan()
    {
        if (_scheduled.IsEmpty)
            return;
        foreach (var entry in _scheduled)
        {
            // Another thread may have scheduled the key anew meanwhile: then it waits for its new time.
            if (entry.Value.Due <= _stage.Time.RealNow && _scheduled.TryRemove(entry))
                _stage.Guard(entry.Value.Action, static action => action());
        }
    }

    private sealed record Scheduled(double Due, Action Action);
}
