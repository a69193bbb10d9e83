using System.Collections.Concurrent;
using Quillo.Engine;
using Quillo.Engine.Timing;

namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>
/// Runs an action at once and then freezes its key: until it thaws, further calls are dropped. While game time stands
/// still, nothing thaws.
/// </summary>
public sealed class SingleActionManager
{
    private readonly GameClock _time = Stage.Current.Time;
    private readonly ConcurrentDictionary<string, double> _frozenUntil = new();

    public SingleActionManager() => _ = new SlowTimer(Thaw);

    /// <param name="key">An empty one does nothing.</param>
    /// <param name="freezeTime">In milliseconds; 0 freezes nothing.</param>
    /// <param name="action">What to do, on the thread of the caller.</param>
    public void ExecuteOnceInFreezeTime(string? key, int freezeTime, Action? action)
    {
        if (action is null || string.IsNullOrEmpty(key))
            return;
        var isFree = freezeTime > 0
            ? _frozenUntil.TryAdd(key, _time.RealNow + (freezeTime / 1000.0))
            : !_frozenUntil.ContainsKey(key);
        if (isFree)
            action();
    }

    private void Thaw()
    {
        // Going through the keys allocates, and mostly there are none.
        if (_frozenUntil.IsEmpty)
            return;
        foreach (var frozen in _frozenUntil)
        {
            if (frozen.Value <= _time.RealNow)
                _frozenUntil.TryRemove(frozen);
        }
    }
}
