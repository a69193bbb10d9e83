using System.Collections.Concurrent;
using Quillo.Game.Sdk.Core;

namespace Quillo.Game.App.Utilities;

/// <summary>Tames calls that come in bursts, from any thread. What comes later runs on the main thread.</summary>
public sealed class DelayAction
{
    private readonly DelayActionManager _delays = new();
    private readonly SingleActionManager _throttles = new();
    private readonly ConcurrentDictionary<string, (int TimeMs, Action Action)> _bursts = new();

    /// <summary>
    /// Runs an action when no call has come under its key for a while. The first call of a burst says what to do and how
    /// long to wait; the others only make it wait again.
    /// </summary>
    public void Debounce(string key, int timeMs, Action action)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(timeMs, 1);
        var first = _bursts.GetOrAdd(key, (timeMs, action));
        _delays.DebounceInMainThread(key, first.TimeMs, () =>
        {
            _bursts.TryRemove(key, out _);
            first.Action();
        });
    }

    /// <summary>Runs an action at once, unless one ran under its key a moment ago.</summary>
    public void Throttle(string key, int timeMs, Action action)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(timeMs, 1);
        _throttles.ExecuteOnceInFreezeTime(key, timeMs, action);
    }
}
