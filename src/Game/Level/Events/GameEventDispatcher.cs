using Quillo.Engine;

namespace Quillo.Game.Level.Events;

/// <summary>
/// Lets the parts of a level talk: whoever raises an event goes on only after all listeners have run. Listeners may
/// raise others meanwhile.
/// </summary>
public sealed class GameEventDispatcher
{
    /// <summary>Each list is replaced, never changed, so that a dispatch that runs keeps the one it began with.</summary>
    private readonly Dictionary<string, Delegate[]> _listenersMap = new(StringComparer.Ordinal);

    /// <param name="key">One of <see cref="GameEventConst"/>.</param>
    /// <param name="callback">An action that takes what the event brings along.</param>
    public void AddListener(string key, Delegate callback) =>
        _listenersMap[key] = [.. _listenersMap.GetValueOrDefault(key) ?? [], callback];

    /// <summary>Takes away the latest registration of a listener.</summary>
    public void RemoveListener(string key, Delegate callback)
    {
        if (!_listenersMap.TryGetValue(key, out var listeners))
            return;
        var index = Array.LastIndexOf(listeners, callback);
        if (index < 0)
            return;
        if (listeners.Length == 1)
            _listenersMap.Remove(key);
        else
            _listenersMap[key] = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    /// <summary>The listeners of an event in the order in which they were added, or none.</summary>
    public IReadOnlyList<Delegate>? GetMethods(string key) => _listenersMap.GetValueOrDefault(key);

    public void Dispatch(string key) =>
        Dispatch<Action, int>(key, 0, static (callback, _) => callback());

    public void Dispatch<T>(string key, T argument) =>
        Dispatch<Action<T>, T>(key, argument, static (callback, argument) => callback(argument));

    public void Dispatch<T1, T2>(string key, T1 first, T2 second) =>
        Dispatch<Action<T1, T2>, (T1, T2)>(key, (first, second), static (callback, arguments) => callback(arguments.Item1, arguments.Item2));

    public void Dispatch(string key, object first, object second, object third) =>
        Dispatch<Action<object, object, object>, (object, object, object)>(
            key, (first, second, third), static (callback, arguments) => callback(arguments.Item1, arguments.Item2, arguments.Item3));

    public void Dispatch(string key, object first, object second, object third, object fourth) =>
        Dispatch<Action<object, object, object, object>, (object, object, object, object)>(
            key,
            (first, second, third, fourth),
            static (callback, arguments) => callback(arguments.Item1, arguments.Item2, arguments.Item3, arguments.Item4));

    /// <summary>A listener that fails, or takes other arguments, is logged and does not keep the rest from it.</summary>
    private void Dispatch<TCallback, TArguments>(string key, TArguments arguments, Action<TCallback, TArguments> call)
        where TCallback : Delegate
    {
        if (!_listenersMap.TryGetValue(key, out var listeners))
            return;
        foreach (var listener in listeners)
        {
            if (listener.Target is null)
                continue;
            try
            {
                if (listener is not TCallback callback)
                    throw new ArgumentException($"'{key}' comes with other arguments than {listener.Method} takes.");
                call(callback, arguments);
            }
            catch (Exception error)
            {
                Stage.Current.Log.Error(error, key);
            }
        }
    }
}
