using Quillo.Engine;
using Quillo.Engine.Timing;

namespace Quillo.Game.Sdk.Core;

/// <summary>Runs an action at once and then freezes its key: until it thaws, further calls are dropped.</summary>
public sealed class SingleActionManager
{
    private readonly GameClock _time = Stage.Current.Time;
    private readonly Dictionary<string, double> _frozenUntil = [];

    /// <param name="key">An empty one does nothing.</param>
    /// <param name="freezeTime">In milliseconds; 0 freezes nothing.</param>
    /// <param name="action">What to do, on the thread of the caller.</param>
    public void ExecuteOnceInFreezeTime(string? key, int freezeTime, Action? action)
    {
        if (action is not null && !string.IsNullOrEmpty(key) && Freeze(key, freezeTime))
            action();
    }

    private bool Freeze(string key, int milliseconds)
    {
        lock (_frozenUntil)
        {
            if (_frozenUntil.TryGetValue(key, out var until) && _time.RealNow < until)
                return false;
            _frozenUntil[key] = _time.RealNow + (milliseconds / 1000.0);
            return true;
        }
    }
}
