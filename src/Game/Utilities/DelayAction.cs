using System.Collections.Concurrent;
using System.ComponentModel;
using Quillo.Game.Sdk.Core.Timers;

namespace Quillo.Game.Utilities;

/// <summary>
/// Tames calls that come in bursts, from any thread. What comes later runs on the main thread, unless the caller names
/// another one by an invoker.
/// </summary>
public sealed class DelayAction
{
    private readonly DelayActionManager _delays = new();
    private readonly SingleActionManager _throttles = new();
    private readonly ConcurrentDictionary<string, (int TimeMs, Action Action)> _bursts = new();

    /// <summary>Runs an action on the thread of the invoker, or right here without one.</summary>
    public static void InvokeAction(Action action, ISynchronizeInvoke? invoker)
    {
        if (invoker is { InvokeRequired: true })
            invoker.Invoke(action, args: null);
        else
            action();
    }

    /// <summary>
    /// Runs an action when no call has come under its key for a while. The first call of a burst says what to do and how
    /// long to wait; the others only make it wait again.
    /// </summary>
    public void Debounce(string key, int timeMs, Action action, ISynchronizeInvoke? invoker = null)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(timeMs, 1);
        var first = _bursts.GetOrAdd(key, (timeMs, action));
        _delays.DebounceInMainThread(key, first.TimeMs, () =>
        {
            _bursts.TryRemove(key, out _);
            InvokeAction(first.Action, invoker);
        });
    }

    /// <summary>Runs an action at once, unless one ran under its key a moment ago.</summary>
    public void Throttle(string key, int timeMs, Action action, ISynchronizeInvoke? invoker = null)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(timeMs, 1);
        _throttles.ExecuteOnceInFreezeTime(key, timeMs, () => InvokeAction(action, invoker));
    }
}
